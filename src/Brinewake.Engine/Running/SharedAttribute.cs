namespace Brinewake.Engine.Running;

/// <summary>A static that may outlive a game, with the reason. All others must be PerWorld; a test looks for them.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SharedAttribute(string why) : Attribute { public string Why => why; }
