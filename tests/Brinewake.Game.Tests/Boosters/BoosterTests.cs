/*
 * Covers the booster panel of the skirmish dialog: what it lists, what choosing does and how it
 * closes. Own gives the same boosters to the client's profile and the server's record, OpenPanel
 * leads from the lobby to the open panel, and the tests compare the screen with both copies.
 */
namespace Brinewake.Game.Tests.Boosters;

public class BoosterTests : FleetScreensTest
{
    const string Fog = "booster_fog", Coin = "booster_lucky_coin";

    /// <summary>
    /// Beyond the twelve predefined opponents, so the fight button leads to a search.
    /// </summary>
    protected override int FirstWins => 99;

    static void Own(params (string Id, int Count)[] boosters)
    {
        Profile.boosters = [.. boosters.Select(owned => new BoosterData(owned.Id, owned.Count))];
        Record.boosters = [.. boosters.Select(owned => new ServerBoosterData(owned.Id, owned.Count))];
    }

    BoostersUIPanel OpenPanel()
    {
        Lobby.OpenSkirmish();
        Until(() => Dialogs.CurrentDialog is SkirmishDialog { IsOpened: true });
        Wait();
        Click("boostersButton");
        return World.Root.Find<BoostersUIPanel>()!;
    }

    string Amount => Dialogs.CurrentDialog!.Object.Find<BoostersButton>()!.amount.Value;

    [Test]
    public void A_chosen_booster_outlasts_the_search_for_an_opponent()
    {
        Own((Coin, 4), (Fog, 2));
        var panel = OpenPanel();
        // Before a choice the button shows the sum, 4 + 2 = 6; after choosing the coin it shows
        // that booster's own 4.
        Assert.That((Amount, panel.noBoostersPanel.Active), Is.EqualTo(("6", false)));
        var cards = panel.boostersContainer.FindAll<BoosterUIElement>().ToArray();
        // Owned as coin, then fog, but shown as fog, then coin. That is why cards[1] below is the
        // coin.
        Assert.That(cards.Select(card => card.count.Value), Is.EqualTo(new[] { "×2", "×4" }), "in the order of the table");

        Click(cards[1].Object);
        Assert.That((panel.Object.Active, Amount, Profile.activeBooster, Record.activeBoosterId), Is.EqualTo((false, "4", Coin, Coin)));

        Record.skirmishPredefinedEnemiesCompleted = 99;
        Click("fightButton");
        Until(() => Lobby is { ScreenChanging: false, CurrentScreen: LobbyScreen.FindEnemy });
        Wait();
        // The search must neither drop the choice nor use up a booster, so the count is still 4 on
        // both sides.
        Assert.That((Profile.activeBooster, Record.activeBoosterId, Profile.GetBooster(Coin)!.count, Record.GetBooster(Coin)!.count),
            Is.EqualTo((Coin, Coin, 4, 4)));
    }

    [Test]
    public void The_panel_closes_as_it_opened_and_says_when_there_is_nothing()
    {
        Own();
        var panel = OpenPanel();
        Assert.That((Amount, panel.boostersPanel.Active, panel.noBoostersPanel.Active), Is.EqualTo(("0", false, true)));
        // Open works as a switch: called on an open panel, it closes it and gives the top panel
        // back.
        panel.Open();
        Wait();
        Assert.That((panel.Object.Active, Dialogs.CurrentDialog is SkirmishDialog { IsOpened: true }, World.Root.Find<TopDataPanel>()!.IsEnabled),
            Is.EqualTo((false, true, true)));
        panel.Open();
        // The back button must close the panel alone and leave the skirmish dialog current.
        GlobalEventManager.SendEvent(GlobalEvents.AndroidBackButtonPressed);
        Wait();
        Assert.That((panel.Object.Active, Dialogs.CurrentDialogName), Is.EqualTo((false, Dialog.Skirmish)));
    }

    /// <summary>
    /// With at least 4 places and 3 columns, 2 boosters are filled up to 4 and 5 up to 6. Six
    /// already end a row, yet get another three empty places, making 9.
    /// </summary>
    [TestCase(2, 2)]
    [TestCase(5, 1)]
    [TestCase(6, 3)]
    public void Empty_places_fill_the_last_row(int owned, int empty)
    {
        Own([.. BoosterTemplateList.Iterator.Take(owned).Select(booster => (booster.id, 1))]);
        Lobby.OpenSkirmish();
        Until(() => Dialogs.CurrentDialog is SkirmishDialog);
        var panel = Dialogs.CurrentDialog!.Object.Find<BoostersUIPanel>()!;
        (panel.minBostersPanels, panel.boostersGrid.Columns) = (4, 3);
        panel.Open();
        Assert.That(panel.boostersContainer.Children.Length, Is.EqualTo(owned + empty));
    }
}
