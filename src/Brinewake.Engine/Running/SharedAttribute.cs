namespace Brinewake.Engine.Running;

/// <summary>Marks a static that may outlive a game, with the reason. All others must be PerWorld, which a test checks.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SharedAttribute(string why) : Attribute { public string Why => why; }
