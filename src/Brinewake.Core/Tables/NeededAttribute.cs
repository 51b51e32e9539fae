namespace Brinewake.Core.Tables;

/// <summary>A column that every row must have.</summary>
public sealed class NeededAttribute(string key) : ColumnAttribute(key)
{
    public override bool Required => true;
}
