/*
 * Times single frames of a template or scene in a real window and prints a summary. Run opens the
 * window and world, lets warm-up frames pass unmeasured, then times `count` frames one by one,
 * with counters for processor time and allocated bytes read around the whole loop.
 */
using System.Diagnostics;
using System.Globalization;
using Brinewake.Desktop.Windowing;
using Brinewake.Program.Hosting;

namespace Brinewake.Program.Commands;

/// <summary>
/// Measures the time per frame of a template or scene. With GALLIUM_NOOP=1 Mesa draws nothing, so that only the game's own work is measured.
/// </summary>
sealed class FramesCommand : ICommand
{
    const float FrameSeconds = 1 / 60f;
    const int WarmUp = 240;

    public string Name => "frames";
    public string Usage => "TEMPLATE [--size 1280x720] [--count 600] " + Stage.Usage;
    public string Help => "measures what a frame costs";

    public int Run(string[] arguments)
    {
        var (width, height) = arguments.Size();
        var count = arguments.Number("--count", 600, least: 1);
        Stage.Check(arguments);
        using var window = new GameWindow("Brinewake", width, height);
        using var world = Stage.Open(window, arguments);
        for (var i = 0; i < WarmUp; i++) window.Frame(world, FrameSeconds);

        // Allocated before the byte counter is read, so the array itself isn't counted as a cost
        // of the frames.
        var times = new double[count];
        // The bytes are those of this thread only, while the processor time covers the whole
        // process, so `busy` can exceed the time per frame when other threads work.
        var (bytes, processor) = (GC.GetAllocatedBytesForCurrentThread(), Environment.CpuUsage.TotalTime);
        for (var i = 0; i < count; i++)
        {
            var start = Stopwatch.GetTimestamp();
            window.Frame(world, FrameSeconds);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        var busy = (Environment.CpuUsage.TotalTime - processor).TotalMilliseconds / count;
        bytes = (GC.GetAllocatedBytesForCurrentThread() - bytes) / count;
        // The percentiles are read by position, which needs sorted times: with 600 frames the
        // median is times[300] and the 99 % limit times[594].
        Array.Sort(times);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{1000 / times.Average():0.0} frames a second; median {times[count / 2]:0.00} ms, 99 of 100 below {times[count * 99 / 100]:0.00} ms; {busy:0.00} ms of processor time and {bytes} bytes a frame"));
        return 0;
    }
}
