/*
 * Checks how the lobby's dialog stack works with the frozen background, the question window, the
 * top panel and the screens. A test opens the lobby in its set-up, opens or closes dialogs, and
 * compares tuples, so that one assertion covers what is on top, what waits below and what the
 * background does. The stack, the background and the log of initialised dialogs are shared state,
 * and several tests depend on the exact order of openings. Opening a dialog directly on the stack
 * takes some frames, so a test must let frames pass before it reads the result.
 */
namespace Brinewake.Game.Tests.Dialogs;

public class DialogTests : LobbyTest
{
    [SetUp] public void OpenHome() => OpenLobby();

    /// <summary>
    /// Names the open dialog and the head of those waiting below it. Nothing open and nothing
    /// waiting reads "None over None", while a dialog that was put aside reads "None over League".
    /// </summary>
    string State => $"{Dialogs.CurrentDialogName} over {Dialogs.DialogStackHead.dialogName}";

    [Test]
    public void A_covered_dialog_comes_back_without_starting_again()
    {
        Open(Dialog.League);
        var league = Dialogs.CurrentDialog!;
        Open(Dialog.ItemInfo);
        Assert.That((State, league.Object.Active, Blur.IsActive), Is.EqualTo(("ItemInfo over League", true, true)),
            "it stays active, in the picture behind");
        // The covered dialog has left the blur canvas for the dialogs' own object. That move puts
        // it into the picture behind, and closing the upper dialog must undo it.
        Assert.That(league.Object.Parent, Is.SameAs(Dialogs.Object));
        Dialogs.CloseCurrentDialog();
        // League appears once in the log although it was on top twice, which proves that it was
        // uncovered and not initialised again.
        Assert.That((State, league.Object.Parent == Blur.blurCanvas, string.Join(", ", Noted)),
            Is.EqualTo(("League over None", true, "init League, init ItemInfo")));
        Dialogs.CloseCurrentDialog();
        Assert.That((State, Blur.IsActive, league.Object.Active), Is.EqualTo(("None over None", false, false)));
    }

    /// <summary>
    /// The two frame lengths guard against a fade that depends on the frame rate, since two frames
    /// last about 0.03 seconds in one case and 0.2 in the other.
    /// </summary>
    [TestCase(1 / 60f), TestCase(0.1f)]
    public void The_background_darkens_only_behind_the_first_dialog(float frameSeconds)
    {
        // Reads the alpha of the shade, so a higher number means a darker background.
        byte Darkness() => Blur.translusentImage.Shade.A;
        OpenFirst();
        Assert.That(Darkness(), Is.LessThan(50), "it begins bright");
        Game.Seconds(1);
        var full = Darkness();
        // A second dialog must neither restart the fade nor add to it, so the value straight after
        // opening has to equal the full one.
        Open(Dialog.ItemInfo);
        Assert.That((Darkness(), full > 100), Is.EqualTo((full, true)));
        Dialogs.CloseCurrentDialog();
        Dialogs.CloseCurrentDialog();
        // The background is left closed for just two frames. Reopening after so short a gap has to
        // start at full darkness, unlike the very first opening, which starts below 50.
        Game.Frames(2, frameSeconds);
        OpenFirst();
        Assert.That(Darkness(), Is.EqualTo(full), "one announcement after another");

        void OpenFirst()
        {
            Dialogs.OpenDialog(new(Dialog.League));
            // Waits for the background at most ten frames, so a dialog that never opens ends in a
            // failed assertion and not in an endless loop.
            for (var i = 0; i < 10 && !Blur.IsActive; i++) Game.Frames(1, frameSeconds);
            Game.Frames(1);
        }
    }

    [Test]
    public void A_question_that_ends_below_a_dialog_leaves_it_in_reach()
    {
        // The question is there first and the dialog opens above it. Closing the lower one must
        // not take away the background, or the canvas, that the dialog still uses.
        Window.ShowExit(null);
        Open(Dialog.League);
        Window.Close();
        Assert.That((Dialogs.CurrentDialog!.Object.Parent == Blur.blurCanvas, Blur.IsActive), Is.EqualTo((true, true)));
        Dialogs.CloseCurrentDialog();
        Assert.That(Blur.IsActive, Is.False);
    }

    [Test]
    public void A_hidden_dialog_waits_until_it_is_asked_for()
    {
        Open(Dialog.League);
        // Hiding puts the dialog on the stack without ending it. Closing another dialog afterwards
        // does not bring it back, as "None over League" shows; that takes the explicit call below.
        Dialogs.HideCurrentDialog();
        Open(Dialog.ItemInfo);
        Dialogs.CloseCurrentDialog();
        Assert.That(State, Is.EqualTo("None over League"));
        Dialogs.OpenDialogFromStackManualy();
        Assert.That((State, Dialogs.CurrentDialog!.Object.InUse), Is.EqualTo(("League over None", true)));
    }

    [Test]
    public void A_queued_dialog_opens_after_the_closing_one()
    {
        Open(Dialog.League);
        // The listener runs while League is closing and puts its successor on the stack. The check
        // for League keeps it from queueing again when some other dialog closes.
        GlobalEventManager.Subscribe(GlobalEvents.DialogClosed,
            closed => { if (closed is Dialog.League) Dialogs.PutDialogInStack(new(Dialog.ItemInfo)); });
        Dialogs.CloseCurrentDialog();
        Game.Frames(3);
        Assert.That(State, Is.EqualTo("ItemInfo over None"));
    }

    /// <summary>The dialog opens another one while it closes: itself, in its callback, or in a listener.</summary>
    [TestCase(Dialog.ItemInfo), TestCase(Dialog.League)]
    public void What_a_closing_dialog_opens_comes_before_those_below_it(Dialog next)
    {
        Open(Dialog.Shop);
        Open(Dialog.League, () => Dialogs.OpenDialog(new(next, "callback")));
        // Limits the listener to the first closing. Otherwise the later rounds of the loop would
        // open further dialogs and Shop would never be reached.
        var listens = true;
        GlobalEventManager.Subscribe(GlobalEvents.DialogClosed, () =>
        {
            if (listens) Dialogs.OpenDialog(new(next, "listener"));
            listens = false;
        });
        // Drops the entries for Shop and League, so that the log holds just what the closings
        // open. Shop must not appear in it again when it is uncovered.
        Noted.Clear();
        for (var i = 0; i < 3; i++)
        {
            Dialogs.CloseCurrentDialog();
            Game.Frames(3);
        }
        Assert.That((string.Join(", ", Noted), State), Is.EqualTo(($"init {next} listener, init {next} callback", "Shop over None")));
    }

    [Test]
    public void A_closing_dialog_does_not_return_on_the_next_screen()
    {
        Open(Dialog.Shop);
        // The callback hides whatever is current while League is already closing. What must end up
        // on the stack is Shop and not League.
        Open(Dialog.League, Dialogs.HideCurrentDialog);
        Dialogs.CloseCurrentDialog();
        Assert.That((State, Blur.IsActive), Is.EqualTo(("None over Shop", false)), "those below it wait with it");
        Dialogs.OpenDialogFromStackManualy();
        // With Shop taken from the stack nothing is left there, which proves that the closed
        // League was not stored along with it.
        Assert.That(State, Is.EqualTo("Shop over None"));
    }

    /// <summary>The second click is meant for the button that the first one removed or covered.</summary>
    [TestCase(0.2f, false), TestCase(0.7f, true)]
    public void A_double_click_does_not_reach_what_has_just_appeared(float pause, bool isReached)
    {
        var (clicks, place) = (0, World.Ui.Screen / 2);
        var below = AddButton(() => clicks++);
        var above = AddButton(() => below.Index = int.MaxValue);
        foreach (var _ in new[] { 1, 2 })
        {
            Game.Hand.Click(place);
            Game.Seconds(pause);
        }
        Assert.That(clicks, Is.EqualTo(isReached ? 1 : 0));
        // After a second the lower button no longer counts as new, so two clicks just two frames
        // apart must both arrive.
        Game.Seconds(1);
        clicks = 0;
        Game.Hand.Click(place);
        Game.Frames(2);
        Game.Hand.Click(place);
        Game.Frames(2);
        Assert.That(clicks, Is.EqualTo(2), "what is still there takes both");
    }

    /// <summary>
    /// Puts a button of 200 by 100 at the centre of the lobby canvas. Buttons made this way lie
    /// exactly over each other, and the one added last receives the click first.
    /// </summary>
    SceneObject AddButton(Action click)
    {
        var button = new SceneObject(World, "button", Lobby.LobbyCanvas);
        var rect = button.AddRect();
        (rect.Place, rect.Width, rect.Height) = (Place.Parse("center", null), 200, 100);
        button.Add<Button>().Clicked += click;
        return button;
    }

    /// <summary>Some dialogs lead to a screen while others are open below them.</summary>
    [Test]
    public void A_dialog_does_not_cover_the_screen_that_it_led_to()
    {
        Open(Dialog.League);
        Open(Dialog.Shop);
        Dialogs.CloseCurrentDialog();
        // Changing the screen puts the open League on the stack, so the title has to come from the
        // campaign screen and the background has to go.
        Select(LobbyScreen.Campaign);
        Assert.That((State, Blur.IsActive, TopPanel.GetPanelNameKey()), Is.EqualTo(("None over League", false, "screen_name_campaign")));
        PressBackKey();
        Game.Frames(6);
        Dialogs.OpenDialogFromStackManualy();
        // This press must close League and not act on the screen, so the test ends at home with
        // nothing open and nothing waiting.
        PressBackKey();
        Assert.That((Lobby.CurrentScreen, State, Blur.IsActive), Is.EqualTo((LobbyScreen.Home, "None over None", false)));
    }

    [Test]
    public void A_dialog_that_ends_below_another_leaves_quietly()
    {
        Open(Dialog.League);
        var ended = Dialogs.CurrentDialog!;
        Open(Dialog.Shop);
        // Ends League while Shop covers it. Shop stays on top, and League must also vanish from
        // the stack, or the back key would uncover a dialog that is over.
        ended.TryToDeactivate();
        Assert.That(State, Does.StartWith("Shop"));
        PressBackKey();
        Assert.That((State, Blur.IsActive, ended.Object.Active, TopPanel.homeButtons.Active), Is.EqualTo(("None over None", false, false, true)));
        // Ending a dialog twice has to do nothing, both with no dialog open and, two lines on,
        // with a new one open that must not be closed in its place.
        ended.TryToDeactivate();
        Open(Dialog.Shop);
        ended.TryToDeactivate();
        Assert.That(State, Is.EqualTo("Shop over None"), "it has ended already");
    }

    [Test]
    public void A_question_ends_with_its_dialog()
    {
        var declined = 0;
        Open(Dialog.League);
        // The last argument runs when the question is declined. Ending the dialog below counts as
        // declining, and the counter shows that this happens exactly once.
        Window.ShowConfirm("a", "b", "c", null, () => declined++);
        Dialogs.CurrentDialog!.TryToDeactivate();
        Assert.That((Window.IsOpened, declined, Blur.IsActive, TopPanel.homeButtons.Active), Is.EqualTo((false, 1, false, true)));
    }

    [TestCase(true, "League over None"), TestCase(false, "None over None")]
    public void A_dialog_that_cannot_be_loaded_locks_nothing(bool isOverAnother, string state)
    {
        if (isOverAnother) Open(Dialog.League);
        Open(Dialog.Forge);
        // The failed opening must leave the stack as it was and reset the changing flag, because a
        // flag left standing would block later openings and screen changes.
        Assert.That((State, Dialogs.DialogChanging), Is.EqualTo((state, false)));
        while (Dialogs.CurrentDialog != null) Dialogs.CloseCurrentDialog();
        Assert.That(Blur.IsActive, Is.False);
        Select(LobbyScreen.Equipment);
    }

    [TestCase(true, "League over None"), TestCase(false, "None over None")]
    public void A_dialog_that_cannot_show_what_it_should_is_over_for_its_opener(bool isOverAnother, string state)
    {
        // Opens the dialog successfully first, so that the failure below comes from its argument
        // and not from loading.
        Open(Dialog.ItemInfo);
        Dialogs.CloseCurrentDialog();
        if (isOverAnother) Open(Dialog.League);
        var closed = 0;
        // The exception is passed as the thing to show. The opener's callback still has to run
        // once, and the error has to be reported once, so that code waiting for the dialog to
        // close does not wait for ever.
        Dialogs.OpenDialog(new(Dialog.ItemInfo, new InvalidOperationException("Nothing to show"), () => closed++));
        Assert.That((State, Dialogs.DialogChanging, closed, Game.TakeErrors().Count), Is.EqualTo((state, false, 1, 1)));
        // The same dialog must open normally after its failure.
        Open(Dialog.ItemInfo);
        Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.ItemInfo));
    }

    [Test]
    public void Only_one_dialog_opens_at_a_time_and_none_while_the_screen_changes()
    {
        // No frame passes between these calls, so the first dialog is still opening. The second
        // request is dropped, not queued, and the screen change is refused with false.
        Dialogs.OpenDialog(new(Dialog.League));
        Dialogs.OpenDialog(new(Dialog.ItemInfo));
        Assert.That(Lobby.SelectScreen(LobbyScreen.Equipment), Is.False);
        Game.Frames(3);
        Assert.That(State, Is.EqualTo("League over None"));
        Dialogs.CloseCurrentDialog();
        // The reverse case: a screen change is running, so the request for a dialog is dropped and
        // does not take effect once the change is over.
        Lobby.SelectScreen(LobbyScreen.Equipment);
        Dialogs.OpenDialog(new(Dialog.League));
        Game.Frames(3);
        Assert.That(State, Is.EqualTo("None over None"));
    }

    [Test]
    public void A_full_screen_dialog_hides_home_and_ends_with_its_closing()
    {
        var closed = 0;
        Open(Dialog.Campaign, () => closed++);
        Assert.That(Lobby.GetCurrentScreen()!.Object.Active, Is.False);
        // Kept in a variable because the current dialog is gone after the back key. The test needs
        // the reference to see that the object itself no longer exists.
        var dialog = Dialogs.CurrentDialog;
        PressBackKey();
        Assert.That((Lobby.GetCurrentScreen()!.Object.Active, dialog.Exists(), closed), Is.EqualTo((true, false, 1)));
    }

    [Test]
    public void The_top_panel_follows_screen_and_dialog()
    {
        TopPanel.ShowExperiencePanel(true);
        Assert.That((TopPanel.homeButtons.Active, TopPanel.IsNamePanelActive), Is.EqualTo((true, false)));
        Open(Dialog.League);
        Assert.That((TopPanel.homeButtons.Active, TopPanel.GetPanelNameKey(), TopPanel.backButton.Object.Active),
            Is.EqualTo((false, "dialog_name_league", true)));
        // A forced hide outranks a later activation. The new action is remembered while the button
        // stays invisible, and it takes effect after the restore, when the click closes League.
        TopPanel.ForceBackButtonHide();
        TopPanel.ActivateBackButton(Dialogs.CloseCurrentDialog);
        Assert.That(TopPanel.backButton.Object.Active, Is.False);
        TopPanel.RestoreBackButton();
        Game.Click("backButton");
        Assert.That((State, TopPanel.IsNamePanelActive, TopPanel.homeButtons.Active), Is.EqualTo(("None over None", false, true)));
    }

    [Test]
    public void The_name_of_a_closed_dialog_does_not_stay_above_one_without()
    {
        // Shop sets no title of its own here. When League closes above it, the name panel has to
        // disappear and not keep League's name.
        Open(Dialog.Shop);
        Open(Dialog.League);
        PressBackKey();
        Assert.That((State, TopPanel.IsNamePanelActive), Is.EqualTo(("Shop over None", false)));
    }

    [Test]
    public void A_dialog_without_a_name_keeps_that_of_the_one_below()
    {
        Open(Dialog.League);
        Open(Dialog.ItemInfo);
        Open(Dialog.Shop);
        // Shop is given a title by hand. Once it closes, ItemInfo has none to offer, so the panel
        // must fall back to that of League, one level further down.
        TopPanel.ShowNamePanel("dialog_name_shop");
        PressBackKey();
        Assert.That((State, TopPanel.IsNamePanelActive, TopPanel.GetPanelNameKey()),
            Is.EqualTo(("ItemInfo over League", true, "dialog_name_league")));
    }

    [Test]
    public void A_screen_gets_its_title_back_although_a_dialog_waits_for_home()
    {
        Open(Dialog.League);
        Select(LobbyScreen.Equipment);
        Dialogs.HideCurrentDialog();
        Open(Dialog.Shop);
        TopPanel.ShowNamePanel("dialog_name_shop");
        // League still waits on the stack at this point, but it is not open. The title must
        // therefore come from the equipment screen and not from the stack.
        Dialogs.CloseCurrentDialog();
        Assert.That(TopPanel.GetPanelNameKey(), Is.EqualTo("screen_name_equipment"));
    }

    [Test]
    public void Above_a_question_the_top_panel_offers_nothing_but_the_way_back()
    {
        // Lists the buttons that are in use and can be pressed, separated by spaces. A shop button
        // is given by its category and others by their object name, hence "backButton Soft Hard".
        string Offered() => string.Join(' ', TopPanel.Object.FindAll<Button>().Where(button => button.Object.InUse && button.Interactable)
            .Select(button => button.Object.Get<ShopButton>()?.shopCategory.ToString() ?? button.Object.Name));

        Open(Dialog.League);
        Assert.That(Offered(), Is.EqualTo("backButton Soft Hard"));
        Window.ShowConfirm("a", "b", "c");
        Game.Frames(1);
        Assert.That(Offered(), Is.EqualTo("backButton"));
        Window.Close();
        Game.Frames(1);
        Assert.That(Offered(), Is.EqualTo("backButton Soft Hard"));
    }

    [Test]
    public void A_question_over_a_dialog_takes_the_way_back_and_returns_it_once()
    {
        Open(Dialog.League);
        // Remembers League's back action as the value that must come back after the questions,
        // however many of them were shown.
        Action toClose = TopPanel.GetBackButtonClickAction!;
        Window.ShowConfirm("a", "b", "c");
        Assert.That(TopPanel.GetBackButtonClickAction!, Is.Not.EqualTo(toClose));
        Assert.That((Window.Object.Parent, Dialogs.CurrentDialog!.Object.Parent), Is.EqualTo((Blur.blurCanvas, Dialogs.Object)));
        // A second question replaces the first without a closing in between. The action to restore
        // is still League's, not the one belonging to the first question.
        Window.ShowNotEnoughCurrency(true);
        PressBackKey();
        Assert.That((Window.IsOpened, State), Is.EqualTo((false, "League over None")));
        Assert.That((TopPanel.GetBackButtonClickAction, Dialogs.CurrentDialog!.Object.Parent), Is.EqualTo((toClose, Blur.blurCanvas)));
        // Clears the back action while no question is open. The extra close below must not restore
        // the old action a second time.
        TopPanel.ActivateBackButton(null);
        Window.Close();
        Assert.That(TopPanel.GetBackButtonClickAction!, Is.Null);
    }

    /// <summary>
    /// The amounts are soft currency, hard currency and fragments. Missing hard currency wins over
    /// missing soft, as 500 and 500 lead to "Hard", and 3 missing fragments lead to "Set" even
    /// beside a price of 10 soft.
    /// </summary>
    [TestCase(500, 0, 0, "Soft"), TestCase(0, 500, 0, "Hard"), TestCase(500, 500, 0, "Hard"), TestCase(10, 0, 3, "Set")]
    public void A_shortage_leads_to_the_right_place_of_the_shop(int soft, int hard, int fragments, string place)
    {
        // The callback would run on a sale, so it fails the test if the button sells in spite of
        // the shortage.
        Window.ShowAskForUpgradeEquipmentGrid(0, () => Assert.Fail("sold"));
        var button = Window.contextButton;
        button.Init(null, "gun", "");
        foreach (var (currency, amount) in new[] { (RewardItemType.Soft, soft), (RewardItemType.Hard, hard), (RewardItemType.Fragment, fragments) })
            button.AddCurrency(currency, amount);
        Assert.That(button.Check(), Is.False);
        Game.Seconds(0.3);
        World.Ui.Move(Headless.PointOf(World.Root.Find<PopupHintWindow>()!.contextButton.Object));
        World.Ui.Press();
        World.Ui.Release();
        Game.Frames(3);
        Assert.That(Noted, Is.EqualTo(new[] { "init Shop " + place }));
    }

    [Test]
    public void The_scene_rests_behind_the_frozen_picture_but_not_behind_the_curtain_or_minimised()
    {
        // Collects a plus when the background camera is switched on and a minus when it is
        // switched off, so one string shows both the number and the order of the events.
        var cameras = "";
        GlobalEventManager.Subscribe(GlobalEvents.BackgroundCameraActivate, () => cameras += "+");
        GlobalEventManager.Subscribe(GlobalEvents.BackgroundCameraDeactivate, () => cameras += "-");
        var curtain = World.Root.Find<LoadingCurtain>()!;
        curtain.Enable();
        Blur.OpenBackground(BlurSettings.Default);
        Game.Frames(5);
        Assert.That(cameras, Is.EqualTo("+"));
        World.Display.IsMinimised = true;
        Game.Frames(1);
        // The curtain goes while the window is minimised. The three frames that follow must not
        // switch the camera off, because no picture can be taken then.
        curtain.Disable();
        Game.Frames(3);
        World.Display.IsMinimised = false;
        Game.Frames(1);
        Assert.That(cameras, Is.EqualTo("+"), "only after this frame, the window takes the picture");
        Game.Frames(3);
        Assert.That(cameras, Is.EqualTo("+-"));
        // The top panel is lent to the background as an additional object. Closing has to hand it
        // back in use as well as switch the camera on again.
        Blur.ShowAdditionalObject(TopPanel.Object);
        Blur.CloseBackground();
        Assert.That((cameras, Blur.IsActive, TopPanel.Object.InUse), Is.EqualTo(("+-+", false, true)));
    }
}
