namespace Brinewake.Engine.Hosts;

/// <summary>
/// A component that shows nothing without data. ShowSample fills in an example, so that a test or a picture can open it on its own.
/// </summary>
public interface ISample { void ShowSample(); }
