using Newtonsoft.Json;

namespace Brinewake.Core.Services.Analytics;

/// <summary>
/// Writes every call on a line of its own into a file beside the game's log, where the player can read what the game says about him. A full file
/// makes room for a new one; one old file is kept.
/// </summary>
public sealed class LocalReports : IReportService, IDisposable
{
    public const int LongestFile = 1 << 20;

    readonly string path = Path.Combine(Device.Current.SavedFolder, "logs", "analytics.log");
    StreamWriter? writer;
    bool isBroken;

    /// <summary>Whoever pretends that there are services wants to be asked like with real ones.</summary>
    public bool LeavesDevice => Outside.Current.IsThere;

    public void Start(string service, Action<string> ended) => Outside.Current.Ask(() => ended("Available"), () => ended("Unavailable"));

    public void Send(string service, string call, IReadOnlyDictionary<string, object>? values = null)
    {
        if (isBroken) return;
        try
        {
            if (writer == null || writer.BaseStream.Length > LongestFile) Open();
            writer!.WriteLine(JsonConvert.SerializeObject(new { time = TimeProvider.System.GetUtcNow(), service, call, values }));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // A full disk is no reason to try again with each event.
            isBroken = true;
            World.Current.Log.Warn($"{path} cannot be written: {fault.Message}");
        }
    }

    void Open()
    {
        Dispose();
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        if (new FileInfo(path) is { Exists: true, Length: > LongestFile }) File.Move(path, Path.ChangeExtension(path, ".old.log"), overwrite: true);
        writer = new(new FileStream(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0)) { AutoFlush = true };
    }

    public void Dispose()
    {
        writer?.Dispose();
        writer = null;
    }
}
