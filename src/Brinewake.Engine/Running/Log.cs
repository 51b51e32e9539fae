namespace Brinewake.Engine.Running;

/// <summary>What the game reports. Errors are kept, so that a test fails on them.</summary>
public sealed class Log
{
    const int MostErrors = 1000;

    public List<string> Errors { get; } = [];
    public event Action<LogKind, string>? Written;

    /// <param name="fault">Logged with everything that caused it.</param>
    public void Error(string text, Exception? fault = null)
    {
        // An error that repeats in every frame would fill the memory and the disk.
        if (Errors.Count == MostErrors) return;
        Errors.Add(fault == null ? text : text + "\n" + fault);
        Written?.Invoke(LogKind.Error, Errors[^1]);
    }
    public void Warn(string text) => Written?.Invoke(LogKind.Warning, text);
    public void Info(string text) => Written?.Invoke(LogKind.Info, text);
}
