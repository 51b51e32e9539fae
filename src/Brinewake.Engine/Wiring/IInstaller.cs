namespace Brinewake.Engine.Wiring;

/// <summary>Adds what a scene offers to everything inside it, before any Construct runs there.</summary>
public interface IInstaller { void Install(Services services); }
