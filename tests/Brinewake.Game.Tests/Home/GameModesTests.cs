/*
 * Checks the cards of the game modes and the battle pass tile in a played game that is started
 * anew for each test. OpenModes sets the player's level, moves the clock to a chosen event week or
 * just past one, and opens the dialog. StateOf then turns a card into one word, so that a whole
 * row of cards can be compared as a line of text.
 */
namespace Brinewake.Game.Tests.Home;

/// <summary>The cards of the game modes in the complete game.</summary>
public class GameModesTests
{
    PlayedGame game = null!;

    static DialogController Dialogs => LobbyUI.Instance.DialogController;

    [SetUp]
    public void Open()
    {
        game = new();
        game.Start(seed: 1);
        game.ComeHome();
    }

    [TearDown] public void Close() => game.Dispose();

    /// <param name="running">Null for the hour between two weeks.</param>
    GameModesDialog OpenModes(int level, EventType? running)
    {
        // The profile must be changed before TryUpdateAvailableFunctions, which works out from it
        // what is open to the player.
        UserProfile.Instance.level = level;
        UserProfile.Instance.skirmishNextPredefinedEnemyIndex = 100;
        UserProfile.Instance.TryUpdateAvailableFunctions(false);
        // Looks only at weeks that are still to come, since the clock is moved forward. Without a
        // running event a booster week serves, and its end is what counts.
        var week =
            ShortEventsScheduleTemplateList.FirstFiltered(record =>
                record.Event.Type == (running ?? EventType.Booster) && record.BeginDate > Utils.GetCurrentDate())!;
        // Goes to five minutes after the week's end, or two days into the week.
        game.Pass((running == null ? week.EndDate.AddMinutes(5) : week.BeginDate.AddDays(2)) - Utils.GetCurrentDate());
        var events = World.Current.Root.Find<ShortEventsController>()!;
        // Below level 9 there is no wait for events. From there on the dialog is opened only once
        // the wanted event is active, or none is.
        game.Until(() => level < 9 || (running is { } type ? events.GetFirstActiveEventRecord(type) != null : events.ActiveEvents is []), "the event");
        game.ComeHome();
        Dialogs.OpenDialog(new(Dialog.GameModes));
        game.Until(() => Dialogs.CurrentDialog is GameModesDialog { IsOpened: true }, "the modes");
        return (GameModesDialog)Dialogs.CurrentDialog!;
    }

    /// <summary>
    /// The order matters: a hidden card is "-" whatever its parts say, and a restriction's text
    /// goes before the state of the button.
    /// </summary>
    static string StateOf(GameModeCard card) =>
        !card.Object.Active
            ? "-" : card.restrictionsPanel.Active ? card.restrictionsLocalization.GetTextId() : card.mainButton.Interactable ? "open" : "later";

    /// <summary>
    /// The words stand for campaign, raid, armada, event and faction, in the order of the array in
    /// the test. In a faction week the faction card takes the place of the event card, and between
    /// two weeks raid and event wait as "later".
    /// </summary>
    [TestCase(2, EventType.Booster, "panel_restriction_campaign panel_restriction_raid panel_restriction_armada panel_restriction_short_event -")]
    [TestCase(30, EventType.Booster, "open open open open -")]
    [TestCase(30, null, "open later open later -")]
    [TestCase(30, EventType.Factions, "open open open - open")]
    public void Each_card_tells_whether_its_mode_is_open(int level, EventType? running, string expected)
    {
        var modes = OpenModes(level, running);
        GameModeCard[] cards = [modes.gameModeCampaignCard, modes.gameModeRaidCard, modes.gameModeArmadaCard, modes.gameModeEventCard,
            modes.gameModeFactionCard];
        Assert.That(string.Join(' ', cards.Select(StateOf)), Is.EqualTo(expected));
    }

    [Test]
    public void The_armada_is_only_new_when_it_opens()
    {
        (UserProfile.Instance.level, UserProfile.Instance.skirmishNextPredefinedEnemyIndex) = (30, 100);
        UserProfile.Instance.TryUpdateAvailableFunctions(true);
        Assert.That(IsNew());
        NewEntitiesService.RemoveUnseenTemplate("armada", TemplateNotificationType.GameMode);
        // Leaves home and returns, to show that coming home does not mark the armada as new again.
        LobbyUI.Instance.OpenEquipmentScreen();
        game.Until(() => LobbyUI.Instance is { CurrentScreen: LobbyScreen.Equipment, ScreenChanging: false }, "the deck");
        game.ComeHome();
        Assert.That(IsNew(), Is.False);

        static bool IsNew() => NewEntitiesService.IsTemplateNew(TemplateNotificationType.GameMode, "armada");
    }

    [Test]
    public void A_closed_season_gives_the_same_reason_on_its_tile_and_when_it_is_clicked()
    {
        // The tile and its button use different text keys for the same reason, so both have to
        // change together when the condition does.
        var tile = game.World.Root.Find<BattlePassButton>()!.Object;
        Assert.That((tile.Find<RestrictionPanel>()!.restrictionsLocalization.GetTextId(), $"{tile.Get<Button>()!.Why}"),
            Is.EqualTo(("restrictions_reach_wood_league", "home_button_why_reach_wood_league")));
    }
}
