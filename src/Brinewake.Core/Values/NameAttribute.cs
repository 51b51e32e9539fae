namespace Brinewake.Core.Values;

/// <summary>The text name of an enumeration member or property in tables, asset keys and texts.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NameAttribute(string name) : Attribute
{
    public readonly string name = name;
}
