namespace Brinewake.Core.Events;

/// <summary>Marks events about the player's data. While the data is changing they wait, so that no listener reads half a change.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AfterChangeAttribute : Attribute;
