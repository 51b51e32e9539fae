using System.Reflection;
using System.Runtime.InteropServices;
using Brinewake.Desktop.Windowing;

namespace Brinewake.Program.Hosting;

/// <summary>
/// Writes the game's log to a file and keeps those of the last runs. Unhandled exceptions are logged, too, and the player is told where.
/// </summary>
sealed class LogFile : IDisposable
{
    /// <summary>Few players report a fault before they have tried again.</summary>
    const int Kept = 10;

    readonly string path;
    readonly StreamWriter writer;

    public LogFile(string folder, Log log)
    {
        Directory.CreateDirectory(folder);
        path = Path.Combine(folder, "brinewake.log");
        writer = new(Open(path)) { AutoFlush = true };
        // With the commit that it was built from.
        var version = typeof(LogFile).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion;
        Write($"Brinewake {version} on {RuntimeInformation.OSDescription} {RuntimeInformation.OSArchitecture}, {RuntimeInformation.FrameworkDescription}");
        log.Written += (kind, text) => Write($"{kind}: {text}");
        AppDomain.CurrentDomain.UnhandledException += Crashed;
    }

    /// <summary>If another program has the log open on Windows, the game runs without a log.</summary>
    static Stream Open(string path)
    {
        try
        {
            var last = new FileInfo(path);
            if (last.Exists) last.MoveTo(Path.ChangeExtension(path, $"{last.LastWriteTime:yyyy-MM-dd HH.mm.ss}.log"), overwrite: true);
            foreach (var old in last.Directory!.GetFiles("brinewake.*.log").OrderByDescending(log => log.LastWriteTimeUtc).Skip(Kept)) old.Delete();
            return new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { return Stream.Null; }
    }

    /// <summary>Can be called from any thread. If the disk is full, only this line is lost.</summary>
    public void Write(string line)
    {
        try { lock (writer) writer.WriteLine($"{TimeProvider.System.GetLocalNow():HH:mm:ss.fff} {line}"); }
        catch (IOException) { }
    }

    void Crashed(object sender, UnhandledExceptionEventArgs crash)
    {
        Write("Crash: " + crash.ExceptionObject);
        FatalMessage.Show($"Brinewake has crashed. See {path} for details.");
        // Otherwise the system would add its own crash report.
        Environment.Exit(1);
    }

    public void Dispose()
    {
        AppDomain.CurrentDomain.UnhandledException -= Crashed;
        lock (writer) writer.Dispose();
    }
}
