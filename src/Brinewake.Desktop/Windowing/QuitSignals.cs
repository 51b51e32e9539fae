using System.Runtime.InteropServices;

namespace Brinewake.Desktop.Windowing;

/// <summary>Turns Ctrl-C and the system's request to exit into a flag, so that the window can close properly.</summary>
sealed class QuitSignals : IDisposable
{
    readonly PosixSignalRegistration[] signals;
    volatile bool arrived;

    public QuitSignals() =>
        signals =
            [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, Note))];

    public bool Arrived => arrived;

    void Note(PosixSignalContext context) => arrived = context.Cancel = true;

    public void Dispose() => Array.ForEach(signals, signal => signal.Dispose());
}
