using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Core.Tables;

/// <summary>Texts by name that tell a check which names the game looks for. All others are mistyped or of no use.</summary>
sealed class WatchedTexts(IReadOnlyDictionary<string, string> texts, ITableWatch watch) : IReadOnlyDictionary<string, string>
{
    public static IReadOnlyDictionary<string, string> Of(IReadOnlyDictionary<string, string> texts) =>
        ITableWatch.Current is { } watch ? new WatchedTexts(texts, watch) : texts;

    public int Count => texts.Count;
    public IEnumerable<string> Values => texts.Values;
    public string this[string key] => TryGetValue(key, out var text) ? text : throw new KeyNotFoundException(Columns.Missing(key));

    /// <summary>Reading all names counts as looking for each of them.</summary>
    public IEnumerable<string> Keys => texts.Keys.Select(key =>
    {
        watch.Ask(key);
        return key;
    });

    public bool ContainsKey(string key) => TryGetValue(key, out _);

    public bool TryGetValue(string key, [MaybeNullWhen(false)] out string value)
    {
        watch.Ask(key);
        return texts.TryGetValue(key, out value);
    }

    public IEnumerator<KeyValuePair<string, string>> GetEnumerator() => texts.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
