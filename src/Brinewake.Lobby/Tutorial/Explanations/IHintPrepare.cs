namespace Brinewake.Lobby.Tutorial.Explanations;

/// <summary>Fits a hint to the player just before it begins.</summary>
public interface IHintPrepare { void Run(); }
