namespace Brinewake.Core.Tables;

/// <summary>The field is read from this column of a data file, if a row has it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ColumnAttribute(string key) : Attribute
{
    public string Key => key;
    /// <summary>What a missing value of a TemplateParameter stands for; other fields keep what the class gives them.</summary>
    public float Default { get; init; }
    public virtual bool Required => false;
}
