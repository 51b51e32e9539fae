namespace Brinewake.Core.Tables;

/// <summary>Reads the field from this column of a data file, if the row has it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ColumnAttribute(string key) : Attribute
{
    public string Key => key;
    /// <summary>Default of a TemplateParameter; other fields keep their initial value.</summary>
    public float Default { get; init; }
    public virtual bool Required => false;
}
