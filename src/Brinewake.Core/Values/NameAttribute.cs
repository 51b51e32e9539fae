namespace Brinewake.Core.Values;

/// <summary>How an enumeration's member is written in tables, asset keys and texts.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NameAttribute(string name) : Attribute
{
    public readonly string name = name;
}
