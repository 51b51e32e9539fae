/*
 * Lists stored log entries that pass the kind, channel and search filters. OnFrame compares the
 * log with what Show last drew and calls it only after a change, while the filters call it
 * directly. Show replaces the rows as a whole.
 */
using Brinewake.Core.Developers.Logging;
using Console = Brinewake.Core.Developers.Logging.Console;

namespace Brinewake.Lobby.Developers.Logging;

/// <summary>Lists the stored log entries, the latest first, filtered by kind and channel.</summary>
public sealed class LogConsole : Component
{
    const string All = "All";
    /// <summary>
    /// No count equals -1, so the first frame draws even an empty log.
    /// </summary>
    int shownCount = -1;
    ConsoleLog? shownLast;

    public required Dropdown kinds, channels;
    public required TextInput search;
    public required SceneObject entries;
    public required Template<LogEntry> entryTemplate;
    public required Text count;

    protected override void OnCreated()
    {
        // All comes first, so index 0 means no filter. The other captions are the enum names that
        // IsWanted compares with.
        kinds.Fill(Enum.GetNames<ConsoleLogType>().Prepend(All), 0);
        channels.Fill(Enum.GetNames<ConsoleChannelType>().Prepend(All), 0);
        kinds.Changed += _ => Show();
        channels.Changed += _ => Show();
        search.Changed += _ => Show();
    }

    protected override void OnFrame(float seconds)
    {
        var log = Console.GetFullConsoleLog();
        // The last entry is compared too, because the count stays the same if one entry is dropped
        // as another arrives.
        if (log.Count != shownCount || log.LastOrDefault() != shownLast) Show();
    }

    void Show()
    {
        var log = Console.GetFullConsoleLog();
        (shownCount, shownLast) = (log.Count, log.LastOrDefault());
        entries.DestroyChildren();
        var found = log.Where(IsWanted).Reverse().ToList();
        foreach (var entry in found) entryTemplate.Copy(entries).Init(entry);
        count.Value = $"{found.Count} of {log.Count}";
    }

    /// <summary>
    /// An entry must pass all three filters. An empty search text is contained in every text.
    /// </summary>
    bool IsWanted(ConsoleLog entry) =>
        (kinds.Value == 0 || $"{entry.LogType}" == kinds.Caption.Value) && (channels.Value == 0 || $"{entry.Channel}" == channels.Caption.Value)
        && entry.Text.Contains(search.Value, StringComparison.OrdinalIgnoreCase);

    public void OnClear() => Console.Clear();
    /// <summary>
    /// Copies the whole log, oldest first, whatever the filters are set to.
    /// </summary>
    public void OnCopy() =>
        World.Ui.Clipboard.Text = string.Join('\n',
            Console.GetFullConsoleLog().Select(entry => $"{entry.Date:HH:mm:ss} {entry.LogType} {entry.Channel} {entry.Text}"));
}
