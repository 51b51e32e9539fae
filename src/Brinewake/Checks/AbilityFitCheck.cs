/*
 * Lays out the descriptions of the abilities that an item upgrade can offer on the card template,
 * in each language that has texts, and reports those that need more room than the card gives. Run
 * builds a world with a single card and shows the texts on it one after another, so a measurement
 * holds only for the language and text set just before it.
 */
using Brinewake.Desktop.Lettering;
using Brinewake.Program.Checks.Tables;

namespace Brinewake.Program.Checks;

/// <summary>The descriptions of abilities that players choose for an item fit on their cards, in every language.</summary>
sealed class AbilityFitCheck : IContentCheck
{
    const string Card = "equipment/ability";

    public string Name => "room for abilities";

    public IEnumerable<string> Run()
    {
        using var letters = new Typesetter();
        using var world = new World(1) { Templates = { Content = GameContent.Read() }, Text = letters };
        world.Translate = key => Localization.Instance.Get(key);
        GameDataLoader.Instance.CheckDataIsLoaded();
        var surface = new SceneObject(world, "Screen", world.Root);
        surface.Add<Surface>();
        var text = world.Templates.Copy(Card, surface).Find<Text>("value")!;
        // The height of the text's parent is compared below with that of its grandparent, less the
        // padding at top and bottom.
        var (texts, room) = (text.Object.Parent!.Rect!, text.Object.Parent.Parent!.Rect!);
        var choices = ItemUpgradeTemplateList.Iterator
            .SelectMany(row => new[] { row.firstAbilityTemplateId, row.secondAbilityTemplateId }).ToHashSet();
        // A chosen id without a row among the abilities drops out here and gives no fault.
        var abilities = AbilitiesCheck.All.Where(row => choices.Contains(row.id)).DistinctBy(row => row.id)
            .Select(row => (row.id, row.Create())).ToArray();
        var faults = new List<string>();
        foreach (var language in Enum.GetValues<GameLanguage>().Where(language => TextFiles.Of(language).Length > 0))
        {
            // The world's Translate asks Localization.Instance at the time of the call, so the
            // language must change before the texts are shown.
            Localization.Instance.ChangeLanguage(language);
            foreach (var (id, ability) in abilities)
            {
                var key = ability.GetDescriptionLocalizationKey();
                text.Show(key, ability.GetValuesForLocalization());
                // Otherwise the text is missing, which the tables' check reports.
                if (text.Written != key && (texts.Size.Y > room.Size.Y - room.Pad.Top - room.Pad.Bottom || text.LacksRoom))
                    faults.Add($"{Card}.xml(1,1): no room in {language} for '{text.Written}' of '{id}'");
            }
        }
        return faults;
    }
}
