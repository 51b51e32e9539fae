namespace Brinewake.Core.Items;

/// <summary>The name of an enumeration member in the profile document and in operations.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ServerIdAttribute(string id) : Attribute { public readonly string id = id; }
