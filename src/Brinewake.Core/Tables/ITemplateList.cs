namespace Brinewake.Core.Tables;

/// <summary>A design table as the data loader uses it.</summary>
public interface ITemplateList
{
    /// <summary>Whether rows are dictionaries of texts instead of typed JSON.</summary>
    bool UseOldDeserialization { get; }
    void Load(Stream stream);
    /// <summary>Without folder and extension.</summary>
    string GetFileName();
    void Clear();
    /// <summary>Makes the running game use this table. Tables never change once read, so games can share them.</summary>
    void MakeCurrent();
}
