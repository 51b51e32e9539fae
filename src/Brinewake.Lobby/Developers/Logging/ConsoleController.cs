/*
 * Shows queued log texts in a bar and hides it when a countdown ends. The handler only adds to a
 * thread-safe queue; OnFrame empties it and changes the label and image, so other threads do not
 * touch them. Each text restarts the countdown.
 */
using System.Collections.Concurrent;
using Brinewake.Core.Developers.Logging;

namespace Brinewake.Lobby.Developers.Logging;

/// <summary>A bar that shows the latest log entry for a few seconds.</summary>
public sealed class ConsoleController : Component
{
    static readonly PerWorld<ConcurrentQueue<string>> consoleLogEventQueue = new();
    float turnOffTimer;

    public required Text label;
    public required Rect image;
    public float duration = 5;

    protected override void OnStarted() => Hide();

    /// <summary>May be called from any thread.</summary>
    public void OnConsoleLogEventHandler(ConsoleLogEvent told) => consoleLogEventQueue.Value.Enqueue(told.Text);

    protected override void OnFrame(float seconds)
    {
        while (consoleLogEventQueue.Value.TryDequeue(out var text)) Show(text);
        if (turnOffTimer <= 0) return;
        // Stopping at exactly 0 makes the comparison below reliable, and Hide runs only in the
        // frame that ends the countdown.
        turnOffTimer = Math.Max(0, turnOffTimer - World.RealSeconds);
        if (turnOffTimer == 0) Hide();
    }

    void Show(string text)
    {
        label.Object.Index = label.Object.Parent!.Children.Length - 1;
        (label.Value, image.Paint, turnOffTimer) = (text, "#1A1A1ABF", duration);
    }

    void Hide() => (label.Value, image.Paint) = ("", null);
}
