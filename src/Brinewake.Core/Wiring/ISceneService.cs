namespace Brinewake.Core.Wiring;

/// <summary>A component that can be injected anywhere in its scene, by its class or its game interfaces.</summary>
public interface ISceneService;
