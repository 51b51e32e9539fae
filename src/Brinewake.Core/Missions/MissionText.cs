/*
 * Builds the description of a task from a localized pattern and the task's conditions. Describe
 * groups the condition arguments by localization key, picks the singular or plural pattern and
 * turns its placeholders into numbered slots. Fill computes the text of each slot, using Piece for
 * a single value and Join to make a list of several. Texts come from the current Localization
 * instance.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brinewake.Core.Missions;

/// <summary>
/// Fills in a task's description. A placeholder reads name[word form|format|otherwise], as in "Win {0} value[|{0}|] battles campaign_map[|on {0}|]".
/// </summary>
static partial class MissionText
{
    /// <summary>
    /// The lists run in parallel: a prefix belongs to the value at the same index.
    /// </summary>
    sealed record Arguments(List<string> Values, List<string> Prefixes);

    public static string Describe(AbstractMissionTemplate mission)
    {
        var filters = new Dictionary<string, Arguments>();
        foreach (var (condition, argument) in mission.conditions.Zip(mission.conditionsArgs))
        {
            var template = MissionConditionTemplateList.Get(condition);
            // Conditions with the same localization key share an entry, so one placeholder can
            // list the arguments of several conditions.
            if (!filters.TryGetValue(template.GetLocalizationKey(), out var entry)) filters.Add(template.GetLocalizationKey(), entry = new([], []));
            entry.Values.Add(argument);
            entry.Prefixes.Add(template.argLocalizationPrefix);
        }
        // A pattern without " // " serves both counts, because its only part is first and last at
        // once.
        var text = FormFor(mission.baseConditionArg, Text("mission_descr_" + mission.baseConditionId));
        var places = Place().Matches(text).Select(match => match.Value).ToArray();
        // "Win value[|{0}|] battles campaign_map[|on {0}|]" becomes "Win {0} battles {1}". Replace
        // swaps each occurrence, so a repeated placeholder keeps its first number and the later
        // number goes unused.
        for (var i = 0; i < places.Length; i++) text = text.Replace(places[i], $"{{{i}}}");
        text = string.Format(CultureInfo.InvariantCulture, text, [.. places.Select(place => Fill(place, mission, filters))]);
        // A placeholder that came out empty leaves a double blank or one at the end, removed here.
        return WithoutOnce(Blanks().Replace(text, " ").Trim());
    }

    /// <summary>For languages with two forms: "Win a battle // Win {0} battles".</summary>
    public static string FormFor(int count, string text) => text.Split(" // ")[count == 1 ? 0 : ^1];

    /// <summary>Languages with one form write "Win a battle 3×", where a single time need not be mentioned.</summary>
    public static string WithoutOnce(string text) => text.Replace(" 1×", "");

    static string Fill(string place, AbstractMissionTemplate mission, Dictionary<string, Arguments> filters)
    {
        // "campaign_map[|on {0}|]" splits into the name, an empty word form, the format "on {0}"
        // and an empty otherwise text, followed by one empty part after the bracket.
        var parts = place.Trim().Split('[', '|', ']');
        if (parts.Length < 3) throw new BadDataException("Неверный формат данных. " + place);
        var arguments = parts[0] switch
        {
            "value" => new([mission.baseConditionArg.ToString(CultureInfo.InvariantCulture)], [""]),
            "empty" => mission.conditions.Length == 0 ? new(["0"], [""]) : null,
            var name => filters.GetValueOrDefault(name),
        };
        // Null means that the task has no such condition, or, for "empty", that it does have
        // conditions.
        if (arguments == null) return parts.Length > 3 ? parts[3] : "";
        var pieces = arguments.Values.Zip(arguments.Prefixes, (value, prefix) => Piece(parts[0], parts[1], value, prefix, mission)).ToList();
        return string.Format(CultureInfo.InvariantCulture, parts[2], Join(pieces));
    }

    /// <summary>
    /// Three pieces give "A, B and C", with the localized word for "and". The list must not be
    /// empty; Fill ensures this, as a group is created together with its first argument.
    /// </summary>
    static string Join(List<string> pieces) =>
        pieces.Count == 1 ? pieces[0] : $"{string.Join(", ", pieces.Take(pieces.Count - 1))} {Text("common_and")} {pieces[^1]}";

    static string Piece(string name, string wordForm, string value, string prefix, AbstractMissionTemplate mission)
    {
        if (name == "campaign_enemy") return EnemyName(value);
        if (name == "value" && PlaceName(mission, wordForm) is { } place) return place;
        if (prefix.Length == 0) return Numerals.Set(value);
        // Prefix "map_", word form "gen" and value "3" give the key "map_gen_3"; an empty value
        // ends the key in "empty".
        return Text(prefix + (wordForm.Length > 0 ? wordForm + "_" : "") + (value.Length > 0 ? value : "empty"));
    }

    /// <summary>
    /// An id that no campaign row uses is shown as it is.
    /// </summary>
    static string EnemyName(string nameId) =>
        nameId.Length > 0 && CampaignTemplateList.FirstFiltered(row => row.nameId == nameId) != null ? Text(nameId + "_name") : nameId;

    /// <summary>For tasks whose target is a map or region, its name.</summary>
    static string? PlaceName(AbstractMissionTemplate mission, string wordForm)
    {
        // Here the word form ends the key, whereas in Piece it stands before the value.
        var form = wordForm.Length > 0 ? "_" + wordForm : "";
        return mission.baseConditionId switch
        {
            "unlock_campaign_map" => Text($"map_name_{mission.baseConditionArg}{form}"),
            "unlock_campaign_region" or "complete_campaign_region" => Text($"region_name_{MapOf(mission)}_{mission.baseConditionArg}{form}"),
            _ => null,
        };
    }

    static string MapOf(AbstractMissionTemplate mission) =>
        string.Concat(mission.conditions.Zip(mission.conditionsArgs).Where(filter => filter.First == "campaign_map").Select(filter => filter.Second));

    static string Text(string key) => Localization.Instance.Get(key);

    /// <summary>
    /// Brackets are excluded inside a placeholder, so placeholders cannot be nested.
    /// </summary>
    [GeneratedRegex(@"[a-z_]+\[[^\[\]]+\]")] private static partial Regex Place();
    [GeneratedRegex(@"\s{2,}")] private static partial Regex Blanks();
}
