namespace Brinewake.Engine.Hosts;

/// <summary>A component that shows nothing without data. What it fills in here lets a test or a picture open it by itself.</summary>
public interface ISample { void ShowSample(); }
