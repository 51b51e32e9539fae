using Newtonsoft.Json;

namespace Brinewake.Core.Services.Analytics;

/// <summary>
/// Writes every call as a line to a file beside the game's log, where players can read what the game reports about them. A full file is replaced by a
/// new one, and the last old one is kept.
/// </summary>
public sealed class LocalReports : IReportService, IDisposable
{
    public const int LongestFile = 1 << 20;

    readonly string path = Path.Combine(Device.Current.SavedFolder, "logs", "analytics.log");
    StreamWriter? writer;
    bool isBroken;

    /// <summary>Simulated services need consent, like real ones.</summary>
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
            // If the disk is full, do not try again with every event.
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
