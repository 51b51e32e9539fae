namespace Brinewake.Core.Tables;

/// <summary>What the data loader sees of a design table.</summary>
public interface ITemplateList
{
    /// <summary>True: a row is a map of texts. False: a row is typed JSON.</summary>
    bool UseOldDeserialization { get; }
    void Load(Stream stream);
    /// <summary>Without folder and extension.</summary>
    string GetFileName();
    void Clear();
    /// <summary>From now on the running game reads this table. Tables never change once read, so games share them.</summary>
    void HandOver();
}
