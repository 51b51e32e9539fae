/*
 * Runs the subtitles as one routine, which Play starts afresh and Stop ends early. Process walks
 * the list once, so it relies on the order set in OnCreated.
 */
namespace Brinewake.Lobby.Intro;

/// <summary>Shows subtitles one after another in real time, independent of the game speed.</summary>
public sealed class VideoSubtitles : Component
{
    Routine? processRoutine;

    public required LocalizationKey text;
    public List<Subtitle> subtitles = [];

    protected override void OnCreated()
    {
        subtitles = [.. subtitles.OrderBy(line => line.startTime)];
        text.SetTextId("");
    }

    public void Play()
    {
        Stop();
        processRoutine = Run(Process());
    }

    public void Stop()
    {
        processRoutine?.Stop();
        processRoutine = null;
    }

    IEnumerator<Wait> Process()
    {
        var elapsed = 0.0;
        text.SetTextId("");
        foreach (var line in subtitles)
        {
            var from = World.RealTime;
            if (elapsed < line.startTime) yield return Wait.RealSeconds(line.startTime - elapsed);
            text.SetTextId(line.id);
            yield return Wait.RealSeconds(line.showTime);
            // Measured rather than added up from the planned waits, so delays do not accumulate.
            // After a line from 2 to 5 seconds, one due at 6 waits 1 second, and one due at 4
            // appears at once.
            elapsed += World.RealTime - from;
            text.SetTextId("");
        }
        processRoutine = null;
    }
}
