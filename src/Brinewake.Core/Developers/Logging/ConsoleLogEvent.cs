/*
 * Holds the newest entry's text, which Console overwrites with each addition.
 */
namespace Brinewake.Core.Developers.Logging;

public sealed class ConsoleLogEvent
{
    public ConsoleLogType LogType = ConsoleLogType.Info;
    public string Text = "";
}
