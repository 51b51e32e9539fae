namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>Adapts a hint to the player just before it starts.</summary>
public interface IHintPrepare { void Run(); }
