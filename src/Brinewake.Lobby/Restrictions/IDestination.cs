namespace Brinewake.Lobby.Restrictions;

/// <summary>Knows where its button leads. A place that this edition does not have yet keeps the button closed.</summary>
public interface IDestination { bool Exists { get; } }
