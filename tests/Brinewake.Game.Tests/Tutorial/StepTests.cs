/*
 * Plays a tutorial of three steps and two hints in an open lobby, and checks which step is active,
 * whether the rest of the lobby can be used, and which hints count as viewed. Most tests open the
 * lobby first, then add the button that the steps name, because AddButton hangs it under the
 * current screen. Where a step had no button before, ScreenFadeOut makes the tutorial try it
 * again. Progress is read from TutorialController.Instance and UserProfile, and some tests set the
 * profile before OpenLobby to begin at another point.
 */
namespace Brinewake.Game.Tests.Tutorial;

/// <summary>The order of steps and hints, in a lobby with a small test tutorial.</summary>
public class StepTests : LobbyTest
{
    /// <summary>
    /// The first two steps wait for the same button, so one click must not finish both. The
    /// condition of "wait" is not met in these tests, so it becomes the current step without
    /// becoming active. That leaves the lobby open and gives hints their turn.
    /// </summary>
    static readonly Content Small = BuildWith(tutorial: """
        <Object is="TutorialData" sequenses="first">
          <Object id="first" is="TutorialSequence" TutorialSequence.id="1">
            <Object id="runTrigger" is="AndTutorialTrigger" />
            <Object id="pressed" is="ButtonTutorialStepTrigger"><button objectId="lever" /></Object>
            <Object id="pressedAgain" is="ButtonTutorialStepTrigger"><button objectId="lever" /></Object>
            <Object id="never" is="BaseTutorialTrigger ItemsUnlockedRunCondition" items="nothing" />
            <step inEditorName="press" trigger="pressed" />
            <step inEditorName="press_again" trigger="pressedAgain" />
            <step inEditorName="wait" trigger="pressed" conditionsContainer="never" enableWorldInput="true" />
          </Object>
          <Object id="click" is="ClickAnywhereTrigger" />
          <hint hint="Campaign" sequence="one" />
          <Object id="one" is="TutorialSequence"><step inEditorName="one" trigger="click" enableWorldInput="true" /><Object is="HintRunCondition FunctionUnlockCondition" function="Raid" /></Object>
          <hint hint="BuyShip" sequence="two" />
          <Object id="two" is="TutorialSequence"><step inEditorName="two" trigger="click" enableWorldInput="true" /><Object is="HintRunCondition FunctionUnlockCondition" function="Raid" /></Object>
        </Object>
        """);

    protected override Content Templates => Small;
    static TutorialController Tutorial => TutorialController.Instance;
    /// <summary>
    /// Null also when there is a current step that is not active. Tests that expect "wait"
    /// therefore read CurrentStep directly.
    /// </summary>
    static string? Step => Tutorial.CurrentStep is { IsActive: true } step ? step.inEditorName : null;
    bool IsOpen => Lobby.CanvasGroup.Blocks;

    [Test]
    public void A_step_without_its_object_lets_the_player_go_and_is_tried_again()
    {
        OpenLobby();
        Game.Seconds(1);
        // There is no "lever" yet, so the step must not block the lobby.
        Assert.That((Step, IsOpen), Is.EqualTo(((string?)null, true)));
        var (lever, other) = (AddButton("lever", 200), AddButton("other", 600));
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        Game.Seconds(1);
        // While "press" is active only its own button can be reached: "other" is there, but Reach
        // gives null.
        Assert.That((Step, IsOpen, Game.Hand.Reach("other")), Is.EqualTo(("press", false, (SceneObject?)null)));
        // The next step uses the same button.
        Game.Click("lever");
        Game.Seconds(1);
        Assert.That(Step, Is.EqualTo("press_again"));
        Game.Click("lever");
        Game.Seconds(1);
        Assert.That((Step, IsOpen, Game.Hand.Reach("other")), Is.EqualTo(((string?)null, true, other)));
        // A finished step must also undo what let its button through the block, or the button
        // would stay usable when its parent is blocked.
        Assert.That(lever.Get<Group>()!.IgnoreParent, Is.False);
    }

    /// <summary>Everything else is blocked, so the player could never leave the step.</summary>
    [Test]
    public void A_step_whose_object_goes_with_its_screen_lets_the_player_go()
    {
        OpenLobby();
        var lever = AddButton("lever", 200);
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        Game.Seconds(1);
        Assert.That((Step, IsOpen), Is.EqualTo(("press", false)));
        lever.Destroy();
        // Destroying the button is not announced by itself here; the change of screen is what the
        // tutorial gets to hear.
        LobbyEventManager.SendEvent(LobbyEvents.ScreenChanged);
        Game.Seconds(1);
        Assert.That((Step, IsOpen), Is.EqualTo(((string?)null, true)));
    }

    [Test]
    public void Hints_come_one_after_another_and_then_the_steps_go_on()
    {
        OpenLobby();
        AddButton("lever", 200);
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        Game.Seconds(1);
        Tutorial.ShowHint(Hint.Campaign);
        Assert.That(Tutorial.IsHintShown, Is.False, "a hint during a step");
        // Two clicks finish "press" and "press_again". The tutorial then rests at the inactive
        // "wait", and hints are allowed.
        for (var i = 0; i < 2; i++)
        {
            Game.Click("lever");
            Game.Seconds(1);
        }
        // BuyShip is asked for twice but may come only once: the list of viewed hints at the end
        // holds it a single time.
        foreach (var hint in new[] { Hint.Campaign, Hint.BuyShip, Hint.BuyShip }) Tutorial.ShowHint(hint);
        // A hint counts as viewed when its step is finished, not when it appears: "one" is shown
        // with 0 viewed, and "two" with 1, after the click that ended "one".
        foreach (var (step, viewed) in new[] { ("one", 0), ("two", 1) })
        {
            Game.Seconds(1);
            Assert.That((Step, UserProfile.TutorialViewedHints.Count), Is.EqualTo((step, viewed)));
            Game.Hand.Click(new Vector2(5, 5));
        }
        Game.Seconds(1);
        // The hint that was refused during a step is not made up for later, and the sequence is
        // back at "wait", where the hints interrupted it.
        Assert.That((UserProfile.TutorialViewedHints, Tutorial.IsHintShown, Tutorial.CurrentStep?.inEditorName),
            Is.EqualTo((new[] { "Campaign", "BuyShip" }, false, "wait")));
    }

    /// <summary>Otherwise he would never get further: the tutorial would neither go on nor end.</summary>
    [Test]
    public void Whose_step_no_longer_exists_goes_on_with_the_last()
    {
        // The sequence has three steps, so a saved index of 9 points past its end, and the last
        // step is taken.
        UserProfile.Instance = new() { level = 1, tutorialSequenceIndex = 1, tutorialSequenceStepIndex = 9 };
        OpenLobby();
        Assert.That(Tutorial.CurrentStep?.inEditorName, Is.EqualTo("wait"));
    }

    /// <summary>Otherwise the hint would stay open on the next screen.</summary>
    [Test]
    public void A_hint_ends_also_when_the_player_uses_the_keyboard()
    {
        // With the tutorial ended no step of the sequence is in the way, so the hint can show at
        // once.
        UserProfile.Instance = new() { level = 1, isTutorialEnded = true };
        OpenLobby();
        Game.Seconds(1);
        Tutorial.ShowHint(Hint.Campaign);
        Game.Seconds(1);
        // The hint's step waits for a click anywhere, yet pressing Enter on a focused button must
        // finish it as well and mark it as viewed.
        World.Ui.SetFocus(AddButton("lever", 200).Get<Button>());
        World.Ui.Type(Key.Enter);
        Game.Seconds(1);
        Assert.That((Tutorial.IsHintShown, UserProfile.IsHintViewed(Hint.Campaign)), Is.EqualTo((false, true)));
    }

    /// <summary>A new login can interrupt a hint at any time.</summary>
    [Test]
    public void A_hint_that_was_cut_off_comes_again()
    {
        UserProfile.Instance = new() { level = 1, isTutorialEnded = true };
        // The second round opens the lobby anew while "one" is still shown. BuyShip must then
        // appear, so the interrupted hint may not keep its place.
        foreach (var (hint, step) in new[] { (Hint.Campaign, "one"), (Hint.BuyShip, "two") })
        {
            OpenLobby();
            Game.Seconds(1);
            Tutorial.ShowHint(hint);
            Game.Seconds(1);
            Assert.That(Step, Is.EqualTo(step));
        }
        Game.Hand.Click(new Vector2(5, 5));
        Game.Seconds(1);
        // Campaign was shown but never finished. It is missing here, and so it can be shown again.
        Assert.That(UserProfile.TutorialViewedHints, Is.EqualTo(new[] { "BuyShip" }));
    }

    /// <summary>Otherwise the next scene would wait for ever.</summary>
    [Test]
    public void A_scene_takes_its_holds_with_it()
    {
        OpenLobby();
        TutorialBlock.AddBlock(TutorialBlock.BlockType.Fade);
        // The block is never removed by the test. Opening the lobby again must drop it, or the
        // Home screen would not be reached.
        OpenLobby();
        Assert.That(Lobby.CurrentScreen, Is.EqualTo(LobbyScreen.Home));
    }

    /// <summary>
    /// Needs an open lobby. The name is registered with the tutorial, which is how a trigger's
    /// objectId finds the button. Use x values more than 100 apart, the width of a button, so that
    /// they don't overlap.
    /// </summary>
    SceneObject AddButton(string name, float x)
    {
        var made = new SceneObject(World, name, Lobby.GetCurrentScreen()!.Object);
        var rect = made.AddRect();
        (rect.Place, rect.Offset, rect.Width, rect.Height) = (Place.Parse("left bottom", null), new(x, 300), 100, 50);
        made.Add<Button>();
        Tutorial.AddInvolvedObjects([new(name, made)]);
        return made;
    }
}
