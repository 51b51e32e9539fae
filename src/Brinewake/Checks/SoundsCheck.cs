/*
 * Looks for sounds that are used by name but have no recipe. If a recipe cannot be read, Run
 * returns only those faults, since the known names would be incomplete. Otherwise it joins the
 * uses in templates, data files, code and the recipes themselves as pairs of place and name, and
 * drops the empty and the known ones. Effects without a sound are searched for separately.
 */
using System.Text.RegularExpressions;
using Brinewake.Desktop.Audio;

namespace Brinewake.Program.Checks;

/// <summary>
/// Every sound recipe can be read, and every sound used by the game, a template or a table has one. The effects of abilities are heard.
/// </summary>
sealed partial class SoundsCheck : IContentCheck
{
    static readonly string folder = Path.Combine(Folders.Content, "sounds");

    public string Name => "sounds";

    public IEnumerable<string> Run()
    {
        var faults = Speaker.Faults(folder).ToList();
        if (faults.Count > 0) return faults;
        var known = SoundFiles.Read(folder);
        return InTemplates().Concat(InTables()).Concat(InCode()).Concat(InRecipes(known)).Where(played => played.Sound.Length > 0 && !known.ContainsKey(played.Sound))
            .Select(played => $"{played.Place}: the sound '{played.Sound}' has no recipe.{Nearest.Hint(played.Sound, known.Keys)}").Distinct()
            .Concat(SilentEffects());
    }

    /// <summary>
    /// The file is searched as plain text, so the name of the component counts wherever it stands.
    /// </summary>
    static IEnumerable<string> SilentEffects() =>
        from file in Directory.EnumerateFiles(Path.Combine(Folders.Content, "effects"), "fx_*.xml")
        where !File.ReadAllText(file).Contains(nameof(EffectSound), StringComparison.Ordinal)
        select $"effects/{Path.GetFileName(file)}(1,1): the effect of an ability needs an {nameof(EffectSound)}.";

    /// <summary>
    /// The endings ignore case, so "hitSound", "clickSoundId" and the getter "get_HitSound" are
    /// accepted. The last two names must match exactly.
    /// </summary>
    static bool NamesSound(string name) =>
        name.EndsWith("sound", StringComparison.OrdinalIgnoreCase) || name.EndsWith("soundId", StringComparison.OrdinalIgnoreCase)
        || name is "soundName" or "audioId";

    static IEnumerable<(string Place, string Sound)> InTemplates() =>
        from word in TemplateWords.All
        where NamesSound(word.Name)
        select (word.Place, word.Value);

    static IEnumerable<(string Place, string Sound)> InTables() =>
        from file in Directory.EnumerateFiles(Path.Combine(Folders.Content, "data"), "*.json")
        from line in File.ReadLines(file).Select((text, place) => (Text: text, Number: place + 1))
        from Match named in InRow().Matches(line.Text)
        select ($"data/{Path.GetFileName(file)}({line.Number},1)", named.Groups[1].Value);

    /// <summary>
    /// The quotes are optional, so both "hit_sound":"cannon" and hit_sound:cannon give cannon. An
    /// empty value doesn't match, as at least one character is needed.
    /// </summary>
    [GeneratedRegex(@"_sound""?:""?(\w+)")]
    private static partial Regex InRow();

    /// <summary>
    /// A recipe can refer to other sounds, and those need recipes too.
    /// </summary>
    static IEnumerable<(string Place, string Sound)> InRecipes(IReadOnlyDictionary<string, SoundInfo> known) =>
        from sound in known
        from other in new[] { sound.Value.Many, sound.Value.With }
        select ($"sounds, {sound.Key}", other);

    static IEnumerable<(string Place, string Sound)> InCode() =>
        CodeTexts.HandedTo(GameCode.Types, NamesSound).Concat(BattleSoundFX.Sounds.Select(sound => (nameof(BattleSoundFX), sound)));
}
