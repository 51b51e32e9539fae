/*
 * Builds every template in a small world with real fonts and reports texts that are too small or
 * do not fit. Run goes through the templates in a fixed order and shares one typesetter among
 * them, while Crowded opens a new world for each. There, every language is set in turn, and the
 * texts of the template are tested before those that code would put into it. A text is measured
 * with its hidden parents switched on for that moment.
 */
using Brinewake.Desktop.Lettering;

namespace Brinewake.Program.Checks;

/// <summary>Texts are large enough to read and fit into the space that templates give them, in every language and with the game's own fonts.</summary>
sealed class TextFitCheck : IContentCheck
{
    /// <summary>Templates with a fixed width, the text elements that the code fills, and the keys of what may stand there.</summary>
    static readonly (string Template, string Element, string[] Keys)[] filled =
    [
        .. new[]
        {
            ("rewards/card_small", "value"),
            ("rewards/road_card", "value"),
            ("rewards/card", "title"),
            ("rewards/simple", "title"),
            ("shop/card_small", "label"),
        }
            .Select(card => (card.Item1, card.Item2, new[] { "item_name_", "ship_name_", "captain_name_" })),
        ("equipment/card", "label", ["item_name_"]),
        ("equipment/card", "levelText", ["home_button_restrictions_level"]),
        ("forge/item", "lockLevel", ["home_button_restrictions_level"]),
        ("lobby/captain_card", "unlockLevel", ["home_button_restrictions_level"]),
        ("lobby/catalogue_card", "shipName", ["ship_name_"]),
        ("lobby/captain_card", "captainName", ["captain_name_"]),
        ("shop/card_small", "descriptionLabelText", ["shop_text_"]),
        ("raids/mercenary", "shipDescription", ["raid_mercenary_"]),
        ("equipment/ability", "title", ["ability_name_weapon_", "ability_name_utility_", "ability_name_shield_", "ability_name_general_"]),
    ];

    /// <summary>
    /// Languages without any texts are left out. Of several lines with the same key the first one
    /// counts, because ToDictionary would throw on the second.
    /// </summary>
    readonly List<(GameLanguage Language, Dictionary<string, string> Texts)> languages =
        [.. Enum.GetValues<GameLanguage>().Select(language => (language, TextFiles.Of(language).DistinctBy(text => text.Key).ToDictionary()))
            .Where(one => one.Item2.Count > 0)];

    public string Name => "room for texts";

    public IEnumerable<string> Run()
    {
        var content = GameContent.Read();
        using var letters = new Typesetter();
        // Faults name the template, language, text and key but not the element, so two labels with
        // the same text give the same line. Distinct leaves one of them.
        return [.. content.Keys.Order(StringComparer.Ordinal).SelectMany(template => Crowded(content, template, letters)).Distinct()];
    }

    /// <summary>
    /// Returns a finished list, since its world is disposed at the end and the elements cannot be
    /// measured later.
    /// </summary>
    List<string> Crowded(Content content, string template, Typesetter letters)
    {
        var faults = new List<string>();
        using var world = new World(1) { Templates = { Content = content }, Text = letters };
        var surface = new SceneObject(world, "Screen", world.Root);
        surface.Add<Surface>();
        var opened = world.Templates.Copy(template, surface);
        // Templates under 'developers/' may have small texts, but still have to give them enough
        // room.
        if (!template.StartsWith("developers/", StringComparison.Ordinal))
            faults.AddRange(opened.FindAll<Text>().Where(text => text.SmallestSize < Text.Readable)
                .Select(text => $"{template}.xml(1,1): {text.Object.Name} may be written in size {text.SmallestSize}, too small to read"));
        // Labels get their keys before the loop over languages, because the crowding test leaves
        // out texts with an empty key.
        foreach (var label in opened.FindAll<LocalizationKey>()) label.Text?.Show(label.key);
        foreach (var (language, texts) in languages)
        {
            // Translate has to change before Retell, which writes the texts anew in this language.
            // A key that is missing here becomes an empty text and so never counts as crowded.
            world.Translate = key => texts.GetValueOrDefault(key, "");
            foreach (var text in opened.FindAll<Text>()) text.Retell();
            // AddRange runs the query at once, so each message is made while the texts are still
            // in this language.
            faults.AddRange(opened.FindAll<Text>().Where(text => text.Key != "" && IsCrowded(text)).Select(Tell));
            foreach (var (_, element, keys) in filled.Where(one => one.Template == template))
            {
                var place = opened.Find<Text>(element)!;
                // The entries are beginnings of keys: 'ship_name_' tries every key that starts so,
                // one after another in the same element. A full key such as
                // 'home_button_restrictions_level' works as well, as it is its own beginning.
                foreach (var key in texts.Keys.Where(key => Array.Exists(keys, key.StartsWith)))
                {
                    place.Show(key);
                    if (IsCrowded(place)) faults.Add(Tell(place));
                }
            }

            string Tell(Text text) => $"{template}.xml(1,1): no room in {language} for '{text.Written}' of '{text.Key}'";
        }
        return faults;
    }

    /// <summary>
    /// An empty text is never crowded, and neither is one whose element has no width.
    /// </summary>
    static bool IsCrowded(Text text) => text.Written.Length > 0 && Shown(text, () => text is { Rect.Size.X: > 0, LacksRoom: true });

    /// <summary>Elements that are hidden at first are made visible for the check, since they only have a size while visible.</summary>
    static bool Shown(Text text, Func<bool> ask)
    {
        // Collects just those of the element and its parents that are inactive, so exactly these
        // are hidden again afterwards and the next text finds the template unchanged.
        var closed = new List<SceneObject>();
        for (var at = text.Object; at != null; at = at.Parent)
            if (!at.Active) closed.Add(at);
        foreach (var one in closed) one.Active = true;
        var answer = ask();
        foreach (var one in closed) one.Active = false;
        return answer;
    }
}
