/*
 * Keeps recent log entries in memory in one shared instance. Info, Warning and Error end in Add,
 * which shortens the text, makes room by dropping the oldest entry, stores the new one and then
 * copies its text to consoleLogEvent.
 */
namespace Brinewake.Core.Developers.Logging;

/// <summary>The log window's entries: the latest ones of this game, by kind and channel.</summary>
public sealed class Console : Singleton<Console>
{
    const int LongestText = 16000, MostKept = 200;

    readonly List<ConsoleLog> fullLog = [];
    /// <summary>The latest entry.</summary>
    public readonly ConsoleLogEvent consoleLogEvent = new();

    public IReadOnlyList<ConsoleLog> FullLog => fullLog;

    /// <summary>Discards the text. For messages that nobody needs to read.</summary>
    public static void Log(string? text, ConsoleChannelType channel = ConsoleChannelType.Default) { }

    public static void Info(string text, ConsoleChannelType channel = ConsoleChannelType.Default) => Instance.Add(ConsoleLogType.Info, text, channel);
    public static void Warning(string text, ConsoleChannelType channel = ConsoleChannelType.Default) =>
        Instance.Add(ConsoleLogType.Warning, text, channel);
    public static void Error(string text, ConsoleChannelType channel = ConsoleChannelType.Default) =>
        Instance.Add(ConsoleLogType.Error, text, channel);
    public static void UnhandledError(string text, ConsoleChannelType channel = ConsoleChannelType.Default) => Error(text, channel);

    /// <summary>
    /// Returns the live list, not a copy, so later entries and Clear show through it, and adding an
    /// entry while looping over it breaks the loop.
    /// </summary>
    public static IReadOnlyList<ConsoleLog> GetFullConsoleLog() => Instance.fullLog;
    public static void Clear() => Instance.fullLog.Clear();

    void Add(ConsoleLogType type, string text, ConsoleChannelType channel)
    {
        // A text of 20000 characters keeps its first 16000.
        var cut = text.Length > LongestText ? text[..LongestText] : text;
        if (fullLog.Count > MostKept) fullLog.RemoveAt(0);
        fullLog.Add(new(Utils.DeviceClock.GetLocalNow().DateTime, type, cut, channel));
        consoleLogEvent.Text = cut;
    }
}
