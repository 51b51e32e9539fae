namespace Brinewake.Core.Services;

/// <summary>Checks at regular intervals whether the main thread responds, and reports if it does not.</summary>
/// <param name="write">Receives the report on another thread, since the game's own log is blocked with the main thread.</param>
public sealed class Watchdog(World world, Action<string> write) : IWatchdog
{
    static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    int duration = 3, interval = 5;
    CancellationTokenSource? watch;

    /// <summary>Both in seconds.</summary>
    public void SetDurationAndCheckInterval(int duration, int interval) =>
        (this.duration, this.interval) = (Math.Max(duration, 1), Math.Max(interval, 1));

    public void Start()
    {
        Stop();
        var stop = (watch = new()).Token;
        _ = Task.Run(() => Watch(stop));
    }

    public void Stop() => watch?.Cancel();

    public void GenerateANROnMainThreadTEST() => Thread.Sleep((duration + 1) * Second);

    async Task Watch(CancellationToken stop)
    {
        for (; ; await Task.Delay(interval * Second, stop))
        {
            var answer = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            world.Post(answer.SetResult);
            // Waits in steps of a second, so that time in which the computer sleeps or a debugger stops the game hardly counts.
            for (var waited = 0; waited < duration && !answer.Task.IsCompleted; waited++) await Task.Delay(Second, stop);
            if (answer.Task.IsCompleted) continue;
            write($"Watchdog: the game has not responded for {duration} s");
            await answer.Task.WaitAsync(stop);
            world.Post(() => world.Log.Warn("Watchdog: the game responds again"));
        }
    }
}
