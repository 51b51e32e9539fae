namespace Brinewake.Game.Tests.Screens;

/// <summary>Opens everything in the tables, since each row has its own abilities, pictures and numbers that could fail to display.</summary>
public class EverythingShownTests : FleetScreensTest
{
    [Test]
    public void Every_ship_can_be_looked_at()
    {
        var screen = Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1), LobbyScreen.Ship);
        foreach (var card in World.Root.FindAll<ShipCardForShipsScreen>().ToArray())
        {
            screen.OnShipCardClick(card);
            Game.Frames(3);
            Assert.That(screen.shipInfo.abilityHintDescription.Value,
                Is.Not.Empty.And.Not.Contains("{0}").And.Not.Contains("ability_"), card.Template.id);
        }
    }

    [Test]
    public void Every_item_can_be_looked_at()
    {
        foreach (var template in WeaponTemplateList.Iterator.Concat<AbstractEquipmentTemplate>(UtilityEquipmentTemplateList.Iterator)
            .Concat(CrewTemplateList.Iterator.Where(crew => crew.type != CrewType.Captain)))
        {
            if (template.isUnavailableForUser) continue;
            Dialogs.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(Utils.CreateEquipment(template))));
            Until(() => Dialogs.CurrentDialog is ItemUpgradeDialog { IsOpened: true });
            Assert.That(World.Root.FindAll<ItemParameter>().Where(row => row.Object.InUse)
                .Select(row => $"{row.title.TextValue()} {row.basicValue.Value} {row.bonusValue.Value}"),
                Is.Not.Empty.And.None.Contains("item_info").And.None.Match(@"\.\d\d"), template.id);
            Assert.That(World.Root.FindAll<AbilityButton>().Select(button => button.description.Value),
                Is.Not.Empty.And.None.Contains("ability_").And.None.Contains("{0}"), template.id);
            Dialogs.CloseCurrentDialog();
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

    static string Describe(CaptainAbilityPanel ability)
    {
        ability.OnClick();
        return World.Current.Root.Find<CaptainAbilityDescriptionPanel>()!.description.Value;
    }
}
