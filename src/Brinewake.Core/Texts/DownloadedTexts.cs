/*
 * Reads the localization table in the template folder into a map from key to text for one
 * language. The result is empty until the tables are loaded or while the file is missing.
 * Localization adds it last, so these texts replace shipped ones with the same key.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Core.Texts;

/// <summary>Texts sent with the server's tables: one row per key, with the key in the first column and one column per language.</summary>
static class DownloadedTexts
{
    public static Dictionary<string, string> Of(GameLanguage language)
    {
        var texts = new Dictionary<string, string>();
        var file = Path.Combine(Utils.GetTemplateFolder(), "Localization.json");
        if (!UserProfile.TablesLoaded || !File.Exists(file)) return texts;
        var rows = JArray.Parse(File.ReadAllText(file)).OfType<JObject>().ToArray();
        // The key column has no fixed name: it is whatever property comes first in the first row,
        // and it is used for all rows.
        var keyColumn = rows.FirstOrDefault()?.Properties().FirstOrDefault()?.Name ?? "";
        foreach (var row in rows)
        {
            // English stands in only when the language's column is absent or null; an empty text
            // is kept as it is.
            var (key, text) = ((string?)row[keyColumn], (string?)row[Utils.WriteEnum(language)] ?? (string?)row["en"]);
            // Empty keys and those starting with "//" are skipped silently. A null key passes on
            // to the warning below.
            if (key is "" || key?.StartsWith("//", StringComparison.Ordinal) == true) continue;
            if (key == null || text == null) World.Current.Log.Warn($"A text without {(key == null ? "key" : "words")} is left out: {key}");
            else if (!texts.TryAdd(key, text)) World.Current.Log.Warn($"Of two texts for '{key}' the first counts");
        }
        return texts;
    }
}
