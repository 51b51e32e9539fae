/*
 * Fills one row of the log list with an entry's time, kind and text, colouring the kind by
 * severity.
 */
using Brinewake.Core.Developers.Logging;

namespace Brinewake.Lobby.Developers.Logging;

public sealed class LogEntry : Component
{
    /// <summary>
    /// A text of 600 characters is shown whole; one of 601 is cut to 600 and gets the dots.
    /// </summary>
    const int Longest = 600;

    public required Text time, kind, text;
    public Colour infoColour = Colour.White, warningColour = new(255, 203, 69), errorColour = new(255, 120, 108);

    public void Init(ConsoleLog entry)
    {
        (time.Value, kind.Value, text.Value) =
            ($"{entry.Date:HH:mm:ss}", $"{entry.LogType}", entry.Text.Length > Longest ? entry.Text[..Longest] + " ..." : entry.Text);
        kind.Colour = entry.LogType switch { ConsoleLogType.Error => errorColour, ConsoleLogType.Warning => warningColour, _ => infoColour };
    }
}
