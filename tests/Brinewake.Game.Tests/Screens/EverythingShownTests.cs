/*
 * Goes through ships, items and captains, shows each on its real screen or dialog, and reads the
 * texts back from the scene. The first three tests look for empty texts, bare text keys and places
 * that were never filled in. The last two compare neighbouring levels: the value and the gain
 * shown at one level must add up to the value shown at the next. The id of the row, with its level
 * where there is one, is the message of each assertion, so a failure names its culprit.
 */
namespace Brinewake.Game.Tests.Screens;

/// <summary>Opens everything in the tables, since each row has its own abilities, pictures and numbers that could fail to display.</summary>
public class EverythingShownTests : FleetScreensTest
{
    [Test]
    public void Every_ship_can_be_looked_at()
    {
        var screen = Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1), LobbyScreen.Ship);
        // The cards are listed before the first click, so a click cannot disturb the enumeration.
        foreach (var card in World.Root.FindAll<ShipCardForShipsScreen>().ToArray())
        {
            screen.OnShipCardClick(card);
            Game.Frames(3);
            // A remaining {0} is a number that was never filled in, and "ability_" is the
            // beginning of a text key shown in place of its text.
            Assert.That(screen.shipInfo.abilityHintDescription.Value,
                Is.Not.Empty.And.Not.Contains("{0}").And.Not.Contains("ability_"), card.Template.id);
        }
    }

    [Test]
    public void Every_item_can_be_looked_at()
    {
        // Captains are left out because they have a dialog of their own, which the next test
        // opens.
        foreach (var template in WeaponTemplateList.Iterator.Concat<AbstractEquipmentTemplate>(UtilityEquipmentTemplateList.Iterator)
            .Concat(CrewTemplateList.Iterator.Where(crew => crew.type != CrewType.Captain)))
        {
            if (template.isUnavailableForUser) continue;
            Dialogs.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(Utils.CreateEquipment(template))));
            Until(() => Dialogs.CurrentDialog is ItemUpgradeDialog { IsOpened: true });
            // Only rows in use count. The last pattern forbids a second decimal: 1.5 passes, 1.25
            // does not.
            Assert.That(World.Root.FindAll<ItemParameter>().Where(row => row.Object.InUse)
                .Select(row => $"{row.title.TextValue()} {row.basicValue.Value} {row.bonusValue.Value}"),
                Is.Not.Empty.And.None.Contains("item_info").And.None.Match(@"\.\d\d"), template.id);
            Assert.That(World.Root.FindAll<AbilityButton>().Select(button => button.description.Value),
                Is.Not.Empty.And.None.Contains("ability_").And.None.Contains("{0}"), template.id);
            Dialogs.CloseCurrentDialog();
            // The next item opens the same kind of dialog. Without this wait, the check for an
            // opened one could be met by the dialog that is just closing.
            Until(() => Dialogs.CurrentDialogName == Dialog.None);
        }
    }

    [Test]
    public void Every_captain_can_be_looked_at()
    {
        Dialogs.OpenDialog(new(Dialog.CaptainUnlock));
        Until(() => Dialogs.CurrentDialog is CaptainUnlockDialog { IsOpened: true });
        foreach (var card in World.Root.FindAll<CaptainUnit>().Where(card => card.Object.Active).ToArray())
        {
            card.OnClick();
            Game.Frames(2);
            Assert.That(World.Root.FindAll<CaptainAbilityPanel>().ToArray().Select(Describe),
                Is.Not.Empty.And.None.Contains("ability_"), card.Template.id);
        }
    }

    [Test]
    public void Each_level_of_items_and_captains_shows_what_the_one_before_promised()
    {
        // One dialog is opened merely to get its UnitStats. The loop then fills that panel
        // directly, which spares opening a dialog for each level.
        Dialogs.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(ProfileData.GetEquipment("weapon_iron_cannon"))));
        Until(() => Dialogs.CurrentDialog is ItemUpgradeDialog { IsOpened: true });
        var stats = World.Root.Find<UnitStats>()!;
        // Captains are kept even if they are marked as unavailable.
        foreach (var template in WeaponTemplateList.Iterator.Concat<AbstractEquipmentTemplate>(UtilityEquipmentTemplateList.Iterator)
            .Concat(CrewTemplateList.Iterator).Where(item => !item.isUnavailableForUser || item is CrewTemplate { type: CrewType.Captain }))
        {
            var captain = CaptainTemplateList.FirstFiltered(row => row.crewTemplateId == template.id);
            // Ends one below the maximum, since each pass also shows level + 1. For anything but a
            // captain, the captain is null and the maximum comes from the item table.
            for (var level = 1; level < (captain?.MaximumUpgradeLevel ?? ItemUpgradeTemplateList.GetMaxLevelForItem(template.id)); level++)
            {
                stats.Show(At(level), At(level + 1));
                // If a row shows 10 with a bonus of +2, the next level must show 12. Rounding
                // removes the tiny errors of adding fractions. ToArray matters here and below,
                // because the second Show overwrites the same rows.
                var promised = Rows().Select(row => Math.Round(Number(row.basicValue) + Number(row.bonusValue), 2)).ToArray();
                var gains = Rows().Select(row => row.bonusValue.Value).ToArray();
                stats.Show(At(level + 1), null);
                Assert.That(Rows().Select(row => Number(row.basicValue)), Is.EqualTo(promised), $"{template.id} {level}");
                // At least one row must gain something, and a row without a gain must stay empty:
                // +0 and -0% fail, +0.5 passes.
                Assert.That(gains, Has.Some.Not.Empty.And.None.Match("^[+-]0%?$"), $"{template.id} {level}");
            }

            AbstractEquipment At(int level) => ItemFactory.CreateItem(ProfileData.GetEquipment(template.id), new() { level = level });
        }

        IEnumerable<ItemParameter> Rows() => stats.Object.FindAll<ItemParameter>().Where(row => row.Object.Active);
        // An empty text counts as 0, and a sign or a percent sign does no harm: "+15%" gives 15.
        static double Number(Text shown) => shown.Value.Length == 0 ? 0 : double.Parse(shown.Value.TrimEnd('%'), System.Globalization.CultureInfo.InvariantCulture);
    }

    [Test]
    public void Each_level_of_ships_shows_what_the_one_before_promised()
    {
        var info = Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(0), LobbyScreen.Ship).shipInfo;
        foreach (var template in ShipTemplateList.Iterator.Where(ship => !ship.isUnavailableForUser))
        {
            // This start value is never compared, because level 1 has no level before it.
            var promised = (0, 0);
            for (var level = 1; level <= template.MaximumUpgradeLevel; level++)
            {
                // The ship takes its level from the profile, so the entry is replaced before each
                // new Ship is made.
                Profile.shipParameterUpgrades = [new(template.id, level, 0)];
                info.Setup(new Ship(new ShipData(template.id), false, Profile));
                if (level > 1) Assert.That((Number(info.healthValue), Number(info.weightValue)), Is.EqualTo(promised), $"{template.id} {level}");
                promised = (Number(info.healthValue) + Number(info.healthUpdateValue), Number(info.weightValue) + Number(info.weightUpdateValue));
            }
        }

        static int Number(Text shown) => shown.Value.Length == 0 ? 0 : int.Parse(shown.Value);
    }

    /// <summary>
    /// The click puts the text of this ability into the description panel, so it must come before
    /// the reading.
    /// </summary>
    static string Describe(CaptainAbilityPanel ability)
    {
        ability.OnClick();
        return World.Current.Root.Find<CaptainAbilityDescriptionPanel>()!.description.Value;
    }
}
