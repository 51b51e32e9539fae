namespace Brinewake.Core.Wiring;

/// <summary>A component that its whole scene can ask for, by its class and by the game's interfaces it has.</summary>
public interface ISceneService;
