/*
 * Plays the first sequences of the tutorial through the user interface: by the script, against it,
 * ahead of it and at random. Step gives the sequence and name of the active step, or null while
 * nothing is shown, and Position gives the progress kept in the profile. The helpers at the end
 * act and then wait for one of the two, because the game needs time to react. Each test gets its
 * own PlayedGame, and Restart stops and starts that game to check that progress survives.
 */
namespace Brinewake.Game.Tests.Tutorial;

/// <summary>The tutorial of a new player in the complete game, first as intended and then with unexpected input.</summary>
public class ScriptTests
{
    PlayedGame game = null!;
    /// <summary>
    /// Seed of the latest start. The tests begin with 1, so the first Restart uses 2 and meets
    /// other random events.
    /// </summary>
    int starts = 1;

    [SetUp] public void Open() => game = new();
    [TearDown] public void Close() => game.Dispose();

    static ProfileData Player => UserProfile.Instance;
    /// <summary>
    /// Tuples compare by sequence first and then by step, which lets a test check that progress
    /// never goes back.
    /// </summary>
    static (int, int) Position => (Player.tutorialSequenceIndex, Player.tutorialSequenceStepIndex);
    static TutorialController Tutorial => TutorialController.Instance;
    static string? Step =>
        TutorialController.DoesInstanceExist() && Tutorial.CurrentStep is { IsActive: true } step
            ? $"{Tutorial.CurrentSequence!.id} {step.inEditorName}" : null;

    [Test]
    public void A_new_player_follows_the_script()
    {
        game.Start(seed: 1, withTutorial: true);
        game.Until(() => game.CanPress("nextButton"), "somebody who speaks");
        // This is measured before Listen, which would add the time of the whole intro.
        Assert.That(game.World.RealTime, Is.LessThan(10), "seconds before the player can act");
        Listen();
        Await("1 pier");
        Assert.That(Position, Is.EqualTo((1, 0)));
        game.Press("openEquipmentButton");
        Await("1 cover");
        PlaceSailor("crew_rifleman", 0, 2);
        Await("1 save");
        // The hand must not point at goods or below a question.
        var dialogs = LobbyUI.Instance.DialogController;
        dialogs.OpenShop(ShopCategory.Soft);
        // The step is only hidden, not lost: it returns below as soon as the shop is closed.
        game.Until(() => Step == null, "the hand to hide");
        dialogs.OpenDialog(new(Dialog.Settings));
        game.Pass(1);
        dialogs.CloseCurrentDialog();
        // The shop is still open beneath the settings, so the hand stays hidden until the second
        // close.
        Assert.That(Step, Is.Null);
        dialogs.CloseCurrentDialog();
        Await("1 save");
        dialogs.Question!.ShowExit(null);
        game.Until(() => Step == null, "the hand to hide");
        game.Press("crossButton");
        Await("1 save");
        game.Press("saveButton");
        // Saving ends sequence 1, and the position is at once the start of the next one, before
        // any battle.
        AwaitPosition(2, 0);

        Fight();
        Assert.That(UserProfile.isWinLastBattle);
        Await("2 pier");
        game.Press("openEquipmentButton");
        Await("2 room");
        game.Press("shipChangeButton");
        // Leaving the equipment for another screen hides the task, and coming back takes up the
        // same step.
        game.Until(() => !Tutorial.taskPanel!.container.Active, "the task to hide");
        game.Press("backButton");
        Await("2 room");
        PlaceSailor("crew_brawler", 1, 1);
        Await("2 room_2");
        PlaceSailor("crew_deckhand", 1, 2);
        Await("2 room_3");
        PlaceSailor("crew_deckhand", 1, 3);
        Await("2 save");
        game.Press("saveButton");
        // The position jumps from sequence 2 to 8, at which point the profile counts the tutorial
        // as ended.
        AwaitPosition(8, 0);
        Assert.That(Player.isTutorialEnded);
        // The rifleman placed in sequence 1 must have survived the battle and the second change of
        // the deck.
        Assert.That(Player.GetCurrentShip()!.GetSlot(new(0, 2)).EquipmentId, Does.Contain("crew_rifleman"));

        Fight();
        // The next opponent boards the player's ship. The battle waits until he has closed the explanation.
        game.StartBattle();
        // Explanations in battle carry the sequence number 0, apart from the numbered script.
        game.Until(() => game.Scene != "LobbyScene" && Step == "0 swords", "the word about the swords");
        // Five seconds without input show that the delay does not run out by itself.
        game.Pass(5);
        Assert.That(BattleLogic.Instance.IsStartDelayed);
        game.Press("closeButton");
        game.Until(() => game.CanPress("progressHintText"), "the end of the battle");
        Assert.That(UserProfile.IsHintViewed(Hint.Skirmish));
    }

    [Test]
    public void A_new_player_does_everything_else()
    {
        game.Start(seed: 1, withTutorial: true);
        game.Press("introSkipButton");
        Await("1 pier");
        game.Type(Key.Escape);
        game.Press("battleButton");
        game.Until(() => Step == null && !game.CanPress("messageContainer"), "Pip to be silent");
        // The screen must have finished changing before the test goes back from it.
        game.Until(() => LobbyUI.Instance is { CurrentScreen: LobbyScreen.Briefing, ScreenChanging: false }, "the briefing");
        game.Pass(1);
        game.Press("backButton");
        Await("1 pier");
        Restart();
        Await("1 pier");
        game.Press("openEquipmentButton");

        // Everything else is blocked, and misusing the only card has no effect.
        Await("1 cover");
        // CanPress picks out the names that would react, so an empty list means that all five are
        // blocked.
        Assert.That(new[] { "saveButton", "clearButton", "backButton", "shipChangeButton", "filters" }.Where(game.CanPress), Is.Empty);
        game.Press("crew_rifleman");
        game.Press("crew_rifleman");
        game.Press("crew_rifleman", button: 1);
        // The step asks for cell (0, 2). This is the wrong cell, the next drag ends outside the
        // grid, and then the window changes its size; none of it may end the step or open a
        // dialog.
        PlaceSailor("crew_rifleman", 1, 2);
        game.Drag("crew_rifleman", new(40, 40));
        game.World.Ui.Screen = new(1280, 720);
        game.Pass(2);
        Assert.That((Step, LobbyUI.Instance.DialogController.CurrentDialogName), Is.EqualTo(("1 cover", Dialog.None)));
        // Otherwise players who only use the keyboard could never leave the step.
        game.Type(Key.Escape);
        Await("1 pier");
        game.Press("openEquipmentButton");
        Await("1 cover");
        // A restart in the middle of the step leads back to the pier, not into the equipment
        // screen.
        Restart();
        Await("1 pier");
        game.Press("openEquipmentButton");
        Await("1 cover");
        // A click on the card and one on the cell place the sailor just as dragging does.
        game.Press("crew_rifleman");
        game.Press(CellAt(0, 2));
        Await("1 save");
        game.Press("backButton");
        // The change is thrown away but the script still moves on, so the deck below must not
        // contain the rifleman.
        game.Press("discardButton");
        AwaitPosition(2, 0);
        Assert.That(Player.GetCurrentShip()!.GetSlot(new(0, 2)).EquipmentId, Does.Not.Contain("crew_rifleman"));

        // He wins even without the requested change, is asked once more, and goes on.
        Fight();
        Await("2 pier");
        // The request at the pier is left unanswered. After the restart the position has moved to
        // 8, so it is not made a third time.
        Restart();
        AwaitPosition(8, 0);
        Fight();
        // A hint of sequence 0 may still appear, but no step of the script.
        Assert.That(Step, Is.Null.Or.StartsWith("0 "));
    }

    [Test]
    public void Who_is_ahead_of_the_script_is_not_asked_for_what_he_has_done()
    {
        game.Start(seed: 1, withTutorial: true);
        game.Press("introSkipButton");
        // Opening the equipment before the pier step is awaited puts the player ahead of the
        // script.
        game.Press("openEquipmentButton");
        // The cells can be used only after the screen has loaded its data.
        game.Until(() => LobbyUI.Instance.GetCurrentScreen() is EquipmentScreen { IsDataLoaded: true }, "the deck");
        PlaceSailor("crew_rifleman", 0, 2);
        game.Press("saveButton");
        game.ComeHome();
        game.Pass(2);
        // The two seconds before give a wrongly repeated step the time to appear.
        Assert.That(Step, Is.Null);
        Fight();
        Await("2 pier");
    }

    [Test]
    public void Nobody_covers_what_he_speaks_of_in_the_largest_interface()
    {
        game.Start(seed: 1, withTutorial: true);
        game.Press("introSkipButton");
        game.World.Ui.Size = SettingsData.LargestInterface;
        Await("1 pier");
        // The right edge of the message lies left of the button's left edge, so the two cannot
        // overlap at any height.
        Assert.That(Place("messageContainer").High.X, Is.LessThan(Place("openEquipmentButton").Low.X));

        (Vector2 Low, Vector2 High) Place(string name) => game.World.Root.Find<SceneObject>(name)!.Rect!.Corners.Bounds;
    }

    /// <summary>Whatever he clicks, drags or interrupts, he must be able to go on, and no completed step may repeat.</summary>
    [TestCase(1), TestCase(2)]
    public void A_new_player_does_anything(int seed)
    {
        // The same seed repeats the same deeds, so a failure can be played again.
        var dice = new Random(seed);
        // Escape is listed twice to make it twice as likely as each other key.
        Key[] keys = [Key.Escape, Key.Escape, Key.Enter, Key.Tab];
        // The furthest position reached so far, and the number of attempts that found nothing to
        // press since the last successful press.
        var (furthest, idle) = ((0, 0), 0);
        var story = new Queue<string>();
        game.Start(seed, withTutorial: true);
        for (var deed = 0; deed < 400; deed++)
        {
            var choice = dice.Next(100);
            // Of 100 deeds about 1 is a restart, 7 are keys, 2 typed characters, 6 drags and 4
            // clicks with the other button. While "1 cover" is active, another 10 place the sailor
            // it asks for. The rest press something at random.
            if (choice == 0) Restart(dice.Next(100), "restart");
            else if (choice < 8) game.Type(keys[dice.Next(keys.Length)]);
            else if (choice < 10) game.World.Ui.Type("EB12".Substring(dice.Next(4), 1));
            else if (choice < 16) game.Drag(SomePlace(), SomePlace());
            else if (choice < 20) game.Press(SomePlace(), button: 1);
            else if (Step == "1 cover" && choice < 30) PlaceSailor("crew_rifleman", 0, 2);
            else if (game.PressAnything(dice) is { } pressed) (idle, _) = (0, Note(pressed));
            else idle++;
            // One time in three the game runs on for 1 to 7 seconds; otherwise the next deed
            // follows almost at once and may interrupt a change of screen.
            game.Pass(dice.Next(3) == 0 ? dice.Next(1, 8) : 0.1);
            Assert.That(idle, Is.LessThan(200), () => $"Stuck in {game.Scene} at {Step}, after\n{string.Join('\n', story)}");
            // There may be no profile yet while a game is starting, and then no position to
            // compare.
            if (Player == null) continue;
            // Equal is allowed, since most deeds complete no step; anything lower would mean that
            // a completed step repeats.
            Assert.That(Position, Is.GreaterThanOrEqualTo(furthest), () => string.Join('\n', story));
            furthest = Position;
        }

        Vector2 SomePlace() => new Vector2(dice.NextSingle(), dice.NextSingle()) * game.World.Ui.Screen;

        // Unlike the method of the same name, this one does not wait for the lobby, so the next
        // deeds also hit the game while it starts.
        void Restart(int next, string word)
        {
            Note(word);
            game.Stop();
            game.Start(next, withTutorial: true);
        }

        // Keeps the last 30 deeds for the failure message. It returns a value just so that it can
        // stand in the tuple assignment above.
        bool Note(string what)
        {
            story.Enqueue($"{game.Scene}, {Step}: {what}");
            return story.Count > 30 && story.TryDequeue(out _);
        }
    }

    /// <summary>Players from a version without a tutorial already know everything.</summary>
    [Test]
    public void Players_of_the_edition_before_see_none_of_it()
    {
        game.Start(seed: 1, withTutorial: true);
        game.Press("introSkipButton");
        Await("1 pier");
        UserProfile.ForceDoneTutorial();
        // Stopping while the server is still busy could lose the change that the restart relies
        // on.
        game.Until(() => !ServerConnection.IsBusy, "the server");
        Restart();
        game.ComeHome();
        Assert.That(Enum.GetValues<Hint>().Where(hint => hint != Hint.None && !UserProfile.IsHintViewed(hint)), Is.Empty);
        game.Press("openEquipmentButton");
        game.Press("saveButton");
        game.ComeHome();
        Assert.That((Tutorial.CurrentSequence, Tutorial.IsHintShown, Player.isTutorialEnded), Is.EqualTo(((TutorialSequence?)null, false, true)));
    }

    // ---- actions and checks

    void Await(string step) => game.Until(() => Step == step, () => $"Waited in vain for step {step}; now it is {Step ?? "none"}, at {Position}");
    /// <summary>
    /// The message is built when the wait fails, so it tells the position at that time and not at
    /// the start.
    /// </summary>
    void AwaitPosition(int sequence, int step) =>
        game.Until(() => Position == (sequence, step), () => $"Waited in vain to be at {(sequence, step)}; now it is {Position}");

    /// <summary>Clicks through the intro's dialogues.</summary>
    void Listen() => game.Until(() =>
    {
        // The condition is asked again and again, so each pass presses the button if it is there,
        // until the scene changes.
        if (game.CanPress("nextButton")) game.Press("nextButton");
        return game.Scene == "LobbyScene";
    }, "the end of the intro");

    void PlaceSailor(string card, int x, int y) => game.Drag(card, CellAt(x, y));
    /// <summary>
    /// The equipment screen has to be open, because the grid is looked up in the current world on
    /// every call.
    /// </summary>
    Vector2 CellAt(int x, int y) => Hand.PointOf(game.World.Root.Find<EquipmentGrid>()!.GetSlot(new(x, y))!.Object);

    void Restart()
    {
        game.Stop();
        game.Start(seed: ++starts, withTutorial: true);
        // A new player would see the intro first; reaching the lobby without a press shows that it
        // is not repeated.
        game.Until(() => game.Scene == "LobbyScene", "the lobby, without the intro");
    }

    void Fight()
    {
        // Coming home first lets the tests call this from any screen outside a battle.
        game.ComeHome();
        game.Fight();
        game.LeaveBattle();
    }
}
