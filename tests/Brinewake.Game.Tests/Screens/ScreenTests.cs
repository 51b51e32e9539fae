/*
 * Moves between the screens of the lobby and checks where the player ends up, what lies on the way
 * back and what happens when a change is refused, fails or hangs. A change of screen is not
 * finished when the call returns, so the tests let frames or seconds pass before they look.
 * PlainScreen.MayLeave, PlainScreen.IsStuck, World.Assets.Load and the tutorial block serve to
 * cause trouble, and each test that uses one puts it back before it checks that the lobby still
 * works.
 */
namespace Brinewake.Game.Tests.Screens;

public class ScreenTests : LobbyTest
{
    [Test]
    public void The_curtain_lifts_when_the_first_screen_is_ready()
    {
        var lifted = 0;
        // Subscribed before the lobby opens, or the first lifting would be missed. It must happen
        // exactly once.
        GlobalEventManager.Subscribe(GlobalEvents.ScreenFadeOut, () => lifted++);
        OpenLobby();
        Assert.That((Lobby.CurrentScreen, Lobby.ScreenChanging, lifted, World.Root.Find<LoadingCurtain>()!.IsVisible),
            Is.EqualTo((LobbyScreen.Home, false, 1, false)));
        // The screen that is already shown cannot be selected again.
        Assert.That(Lobby.SelectScreen(LobbyScreen.Home), Is.False);
    }

    [Test]
    public void The_way_back_leads_through_all_screens_and_ends_at_home()
    {
        OpenLobby();
        Assert.That(TopPanel.backButton.Object.Active, Is.False);
        Select(LobbyScreen.Equipment);
        Select(LobbyScreen.Campaign);
        Assert.That((TopPanel.GetPanelNameKey(), TopPanel.homeButtons.Active), Is.EqualTo(("screen_name_campaign", false)));
        Game.Click("backButton");
        Game.Frames(3);
        Assert.That(Lobby.CurrentScreen, Is.EqualTo(LobbyScreen.Equipment));
        PressBackKey();
        Assert.That((Lobby.CurrentScreen, TopPanel.backButton.Object.Active, TopPanel.homeButtons.Active),
            Is.EqualTo((LobbyScreen.Home, false, true)));
        // There is nothing to go back to from home. This extra step must not spoil the way that
        // the next selection records.
        Lobby.OpenPreviousScreen();
        Select(LobbyScreen.Equipment);
        Assert.That(Lobby.HasPreviousScreenToMoveOn(), "home is still below");
    }

    [Test]
    public void A_screen_may_keep_the_player()
    {
        OpenLobby();
        Select(LobbyScreen.Equipment);
        PlainScreen.MayLeave = false;
        Lobby.OpenPreviousScreen();
        Assert.That(Noted, Has.Member("asked for Home"), "it is told where the player wants to go");
        Assert.That((Lobby.CurrentScreen, LobbyUI.lastScreen), Is.EqualTo((LobbyScreen.Equipment, LobbyScreen.Equipment)));
        PlainScreen.MayLeave = true;
        // The refusal has not used up the way back, so the same call now leads home.
        Lobby.OpenPreviousScreen();
        Game.Frames(3);
        Assert.That(Lobby.CurrentScreen, Is.EqualTo(LobbyScreen.Home));
    }

    [Test]
    public void A_screen_that_is_missing_or_cannot_be_loaded_leaves_the_player_where_he_was()
    {
        OpenLobby();
        Assert.That(Lobby.SelectScreen(LobbyScreen.ShipGear), Is.False, "this edition does not have it");
        // Unlike the missing screen above, this one is accepted at first. The failure appears only
        // while the frames run.
        World.Assets.Load = (_, _) => null;
        Assert.That(Lobby.SelectScreen(LobbyScreen.Campaign));
        Assert.Throws<InvalidOperationException>(() => Game.Frames(3), "the fault is in the log");
        World.Assets.Load = (key, type) => World.Templates.Find(key, type);
        Assert.That((Lobby.CurrentScreen, Lobby.ScreenChanging, Lobby.GetCurrentScreen()!.Activeted), Is.EqualTo((LobbyScreen.Home, false, true)));
        // Proves that the failed change has not blocked later ones.
        Select(LobbyScreen.Equipment);
    }

    [Test]
    public void A_screen_that_never_gets_ready_does_not_keep_the_player()
    {
        OpenLobby();
        PlainScreen.IsStuck = true;
        Lobby.SelectScreen(LobbyScreen.Equipment);
        // Nothing is thrown for 29 seconds, and the fault must come within the next two, so the
        // limit lies between 29 and 31 seconds.
        Game.Seconds(29);
        Assert.Throws<InvalidOperationException>(() => Game.Seconds(2), "the fault is in the log");
        PlainScreen.IsStuck = false;
        // The stuck screen must not remain on the way back either, so there is no previous screen.
        Assert.That((Lobby.CurrentScreen, Lobby.GetCurrentScreen()!.Object.InUse, Lobby.HasPreviousScreenToMoveOn()),
            Is.EqualTo((LobbyScreen.Home, true, false)));
        Select(LobbyScreen.Campaign);
    }

    [Test]
    public void After_a_battle_the_lobby_opens_where_it_was_left()
    {
        // The lobby opens at the campaign, so this dialog must stay closed there and appear only
        // when the player comes home.
        LobbyUI.SetLastDialog(Dialog.League, null);
        OpenLobby(LobbyScreen.Campaign);
        Assert.That((Lobby.CurrentScreen, Dialogs.CurrentDialogName), Is.EqualTo((LobbyScreen.Campaign, Dialog.None)));
        Lobby.OpenPreviousScreen();
        Game.Frames(6);
        Assert.That((Lobby.CurrentScreen, Dialogs.CurrentDialogName), Is.EqualTo((LobbyScreen.Home, Dialog.League)), "the dialog waits for home");
    }

    [TestCase(LobbyScreen.Campaign, "Campaign Home"), TestCase(LobbyScreen.Home, "Home")]
    public void After_a_look_at_the_deck_the_player_is_where_the_battle_would_have_left_him(LobbyScreen left, string way)
    {
        OpenLobby(left);
        LobbyUI.SetDetour(LobbyScreen.Equipment);
        // The second call must not put the equipment screen on the way back: the expected way
        // contains only the screen that was left and home.
        LobbyUI.SetDetour(LobbyScreen.Equipment);
        OpenLobby(LobbyUI.lastScreen);
        Assert.That(Lobby.CurrentScreen, Is.EqualTo(LobbyScreen.Equipment));
        var passed = new List<LobbyScreen>();
        // Each step back is noted, so a screen too many or too few changes the text that is
        // compared below.
        while (Lobby.HasPreviousScreenToMoveOn())
        {
            Lobby.OpenPreviousScreen();
            Game.Frames(3);
            passed.Add(Lobby.CurrentScreen);
        }
        Assert.That(string.Join(' ', passed), Is.EqualTo(way));
    }

    [Test]
    public void Going_back_while_the_tutorial_holds_the_screens_leaves_no_false_way_back()
    {
        OpenLobby();
        Select(LobbyScreen.Equipment);
        TutorialBlock.AddBlock(TutorialBlock.BlockType.Fade);
        // While the block stands, neither call moves the player. Once it is gone, he comes home
        // without another call, and the two requests together leave nothing on the way back.
        Lobby.OpenPreviousScreen();
        Lobby.OpenPreviousScreen();
        Game.Frames(3);
        Assert.That(Lobby.CurrentScreen, Is.EqualTo(LobbyScreen.Equipment));
        TutorialBlock.RemoveBlock(TutorialBlock.BlockType.Fade);
        Game.Frames(3);
        Assert.That((Lobby.CurrentScreen, Lobby.HasPreviousScreenToMoveOn()), Is.EqualTo((LobbyScreen.Home, false)));
    }

    [Test]
    public void A_remembered_screen_that_is_gone_leads_home()
    {
        // The lobby cannot show this screen, so it must open at home, with nothing beneath it.
        OpenLobby(LobbyScreen.ShipOffer);
        Assert.That((Lobby.CurrentScreen, Lobby.HasPreviousScreenToMoveOn()), Is.EqualTo((LobbyScreen.Home, false)));
    }

    [Test]
    public void Escape_asks_before_it_leaves_the_game()
    {
        OpenLobby();
        // The first press opens the question and the second withdraws it, which also clears the
        // request. Only after a third press does the button confirm and the game ask to quit.
        PressBackKey();
        Assert.That((Window.IsOpened, Lobby.AplicationCloseRequested), Is.EqualTo((true, true)));
        PressBackKey();
        Assert.That((Window.IsOpened, Lobby.AplicationCloseRequested, World.Display.QuitAsked), Is.EqualTo((false, false, false)));
        PressBackKey();
        Game.Click("contextButton");
        Assert.That(World.Display.QuitAsked);
    }

    [Test]
    public void Events_reach_those_without_an_argument_first()
    {
        var heard = "";
        // Subscribed before the lobby opens and never heard, so opening the lobby must drop
        // earlier subscribers.
        LobbyEventManager.Subscribe(LobbyEvents.CaptainChanged, () => heard += "too early ");
        OpenLobby();
        // Subscribed first but heard last: the kind of subscriber decides, not the order of
        // subscription.
        LobbyEventManager.Subscribe(LobbyEvents.CaptainChanged, captain => heard += $"'{captain}'");
        LobbyEventManager.Subscribe(LobbyEvents.CaptainChanged, () => heard += "plain ");
        LobbyEventManager.SendEvent(LobbyEvents.CaptainChanged, "");
        Assert.That(heard, Is.EqualTo("plain ''"));
    }
}
