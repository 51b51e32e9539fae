namespace Brinewake.Core.Tables;

/// <summary>One row of a design table.</summary>
public abstract class AbstractTemplate
{
    [Needed("id")] public string id = "";
    /// <summary>Minimum player level for this row.</summary>
    [Column("level_required")] public int levelRequired;

    public virtual void SetData(IReadOnlyDictionary<string, string> row)
    {
        Columns.Read(this, row);
        ReadData(row);
        ReadAdditionalData(row);
        ApplyMultipliers();
    }

    public virtual void ReadData(IReadOnlyDictionary<string, string> row) { }
    public virtual void ReadAdditionalData(IReadOnlyDictionary<string, string> row) { }
    public virtual bool IsAvailableForUser(int userLevel) => userLevel >= levelRequired;
    public virtual void ApplyMultipliers() { }
    /// <summary>Called after a typed row has been read.</summary>
    public virtual void OnDeserialized() { }

    internal void Deserialized()
    {
        OnDeserialized();
        ApplyMultipliers();
    }
}
