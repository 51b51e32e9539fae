namespace Brinewake.Desktop.Windowing;

/// <summary>
/// Reports keys and characters in the order in which they were typed. The window library lists them separately, and on many Linux desktops a
/// character arrives some frames later than its key.
/// </summary>
sealed class KeyQueue
{
    /// <summary>
    /// In seconds since the key or, if it came later, the last character. A key that has typed nothing by then belongs to an accent or to a Chinese
    /// word that is not complete yet.
    /// </summary>
    const double LongestWait = 0.1;

    readonly Queue<(Key? Key, string Place, double Time)> waiting = new();
    double lastText;
    int composed;

    /// <summary>Adds a key that types no character.</summary>
    public void Add(Key key, double now) => waiting.Enqueue((key, "", now));

    /// <param name="place">The letter or digit on this key of an American keyboard, if any.</param>
    public void Add(string place, double now) => waiting.Enqueue((null, place, now));

    /// <param name="characters">Those that have arrived since the last call.</param>
    /// <param name="hasMethod">Whether an input method may take keys before they become text.</param>
    public void Report(Ui ui, Queue<string> characters, double now, bool hasMethod)
    {
        var mayCompose = hasMethod && ui.Focus is TextInput;
        if (!mayCompose) composed = 0;
        if (characters.Count > 0) lastText = now;
        // Without a key of their own, characters are text, but no further click. A held key repeats them, or Enter has completed a Korean syllable.
        while (characters.Count > waiting.Count(each => each.Key == null))
            if (characters.Dequeue() is var text && ui.Focus is TextInput) ui.Type(text);
        while (waiting.TryPeek(out var next)
            && (IsComplete(next.Key, mayCompose) || characters.Count > 0 || now - Math.Max(next.Time, lastText) > LongestWait))
        {
            waiting.Dequeue();
            if (next.Key is { } key) Report(ui, key);
            else if (characters.TryDequeue(out var character)) ui.Type(character, next.Place);
            else
            {
                ui.Type("", next.Place);
                if (mayCompose && next.Place != "" && next.Time > lastText) composed++;
            }
        }
        if (lastText == now) composed = 0;
    }

    /// <summary>False if text may still follow that belongs before the key: a Korean input method answers it with the last syllable.</summary>
    bool IsComplete(Key? key, bool mayCompose) => key != null && !(mayCompose && composed == 0 && key is Key.Enter or Key.Escape);

    /// <summary>While the player composes a Chinese word, for example, Backspace and Enter change that word and not yet the text.</summary>
    void Report(Ui ui, Key key)
    {
        if (composed == 0) ui.Type(key);
        else if (key == Key.Backspace) composed--;
        else if (key is Key.Enter or Key.Escape) composed = 0;
    }
}
