/*
 * Opens small widgets from the markup below and checks them over simulated time: shows, fades,
 * timers, drags and layout places. Callbacks write words into the shared list told, so a test can
 * compare which ones came, in what order and how often. Time passes only through Game.Seconds and
 * Game.Frames, and the durations in the markup fix the expected moments. Change them together with
 * the waits in the tests.
 */
namespace Brinewake.Game.Tests.Widgets;

public class WidgetTests : GameTest
{
    /// <summary>
    /// Each pair is a template's name and its markup. The name is what Game.Open takes, and the ids
    /// inside are what Game.Find looks for.
    /// </summary>
    static readonly Content Parts = Written(
        ("show", """
            <Box is="UiAnimator"><Box id="light" alpha="0.2" />
              <steps waitTime="0.5" sendStepEndEvent="true"><changeAlphas target="light" endValue="1" duration="0.4" /></steps>
              <steps waitTime="0" /><steps waitTime="1" />
            </Box>
            """),
        ("burst", """
            <Box is="UiAnimator"><Box id="item" /><Box id="sparks" is="Sparks" count="3" />
              <steps playParticles="sparks" waitTime="1"><changeScales target="item" endValue="2 2 1" duration="0.2" /></steps>
            </Box>
            """),
        ("faces",
            """<Box is="CanvasGroupSwapper"><Box id="plain" alpha="1" /><Box id="done" alpha="1" /><canvasGroups groupID="plain" canvasGroups="plain" /><canvasGroups groupID="done" canvasGroups="done" /></Box>"""),
        ("list",
            """<Box><ScrollRow id="list" place="left top" width="400" height="100"><Row><Box id="card" is="Draggable" objectToDrag="copy" width="900" height="100" /></Row></ScrollRow><Box id="target" is="DropContainer" place="left bottom" width="300" height="300" /></Box>"""),
        ("clock", """<Box is="Timer" timerText="time" lastHourColour="#FF0000"><Text id="time" /></Box>"""),
        ("badge", """<Box is="Animator ClipMotion" firstClip="hop"><clip name="hop" length="2" loop="true" /><motion clip="hop" rise="0 0, 1 10, 2 0" /></Box>"""),
        ("copy", """<Box place="left bottom" pivot="0.5 0.5" width="40" height="40" />"""),
        ("lines",
            """<Object is="FlexibleLayoutContainer"><Object id="a" active="false" /><Object id="b" active="false" /><lines rootTransform="a" maxItems="2" /><lines rootTransform="b" maxItems="1" /></Object>"""));

    readonly List<string> told = [];

    protected override Content Templates => Parts;
    /// <summary>
    /// NUnit by default uses one instance for all tests of a class, so words of an earlier test
    /// would remain in the list.
    /// </summary>
    [SetUp] public void Forget() => told.Clear();

    [Test]
    public void A_show_runs_step_by_step_and_ends_once()
    {
        var show = Game.Open<UiAnimator>("show");
        var light = Game.Find<Group>("light");
        show.PlayAnimator(() => told.Add("end"), () => told.Add("step"));
        // The fade takes 0.4 s and its step 0.5 s, so at 0.45 s the light is full but the step has
        // not ended.
        Game.Seconds(0.45);
        Assert.That((light.Alpha, told.Count), Is.EqualTo((1f, 0)));
        Game.Seconds(0.2);
        Assert.That(told, Is.EqualTo(new[] { "step" }));
        show.PlayAnimator(() => told.Add("second"));
        Assert.That((string.Join(" ", told), light.Alpha), Is.EqualTo(("step end", 0.2f)), "a new show ends the old one and begins anew");
        // The three steps wait 0.5 + 0 + 1 = 1.5 s in all. No second "step" is told, since this
        // show was started without a callback for steps.
        Game.Seconds(1.7);
        Assert.That(told, Is.EqualTo(new[] { "step", "end", "second" }));
    }

    [Test]
    public void Sparks_fly_and_sizes_change_only_for_players_who_like_movement([Values] bool isReduced)
    {
        var (burst, flying) = (Game.Open<UiAnimator>("burst"), 0);
        World.Display.ReducedMotion = isReduced;
        burst.PlayAnimator();
        for (var frames = 0; frames < 30; frames++)
        {
            Game.Frames(1);
            // The highest count of all frames is kept, as sparks may be gone again by the last
            // one.
            flying = Math.Max(flying, Game.Find<SceneObject>("sparks").Children.ToArray().Count(spark => spark.Active));
        }
        Assert.That((flying, Game.Find<SceneObject>("item").Scale.X), Is.EqualTo(isReduced ? (0, 1f) : (3, 2f)));
        burst.StopAnimator();
        // Stopping puts the size back to where it was before the show, whether or not it had
        // grown.
        Assert.That(Game.Find<SceneObject>("item").Scale.X, Is.EqualTo(1));
    }

    [Test]
    public void A_badge_hops_by_itself_each_time_it_appears()
    {
        var badge = Game.Open<ClipMotion>("badge");
        // The clip rises to 10 at 1 s and is back at 0 at 2 s. If it did not begin anew on
        // appearing, the second round would find the badge at the bottom.
        for (var time = 0; time < 2; time++)
        {
            Game.Seconds(1);
            Assert.That(badge.Rect.Offset.Y, Is.EqualTo(10).Within(0.5f));
            badge.Object.Active = false;
            badge.Object.Active = true;
        }
    }

    [Test]
    public void One_face_fades_into_the_other()
    {
        var faces = Game.Open<CanvasGroupSwapper>("faces");
        var (plain, done) = (Game.Find<Group>("plain"), Game.Find<Group>("done"));
        Assert.That((plain.Object.Active, done.Object.Active), Is.EqualTo((true, false)));
        faces.LerpEnable("done", 0.4f);
        Game.Seconds(0.2);
        // Asking again for the same face must not restart the fade: it is over 0.45 s after the
        // first call, not 0.4 s after the second.
        faces.LerpEnable("done", 0.4f);
        Assert.That(plain.Alpha + done.Alpha, Is.EqualTo(1).Within(0.01));
        Game.Seconds(0.25);
        Assert.That((plain.Object.Active, done.Alpha), Is.EqualTo((false, 1f)));
        faces.InstantEnable("plain");
        Assert.That((plain.Object.Active, done.Object.Active), Is.EqualTo((true, false)));
        faces.LerpEnable("done", 0.4f);
        Game.Seconds(0.2);
        // Turns back while both faces are half visible, and waits longer than a full fade.
        faces.LerpEnable("plain", 0.4f);
        Game.Seconds(0.45);
        Assert.That((plain.Object.Active, done.Object.Active), Is.EqualTo((true, false)), "who turns back halfway ends where he began");
    }

    [Test]
    public void Only_a_last_hour_is_red()
    {
        var timer = Game.Open<Lobby.Widgets.Timer>("clock");
        // The same timer is used for both times, so the second case also shows that the red goes
        // away again.
        foreach (var (seconds, isRed) in new[] { (60, true), (7200, false) })
        {
            timer.StartTimer(Utils.GetCurrentTime() + seconds, left => $"{left}");
            Game.Frames(2);
            Assert.That(timer.timerText.Colour == timer.lastHourColour, Is.EqualTo(isRed), timer.timerText.Value);
        }
    }

    /// <summary>
    /// The larger direction alone does not decide. The third drag goes 310 sideways and 125 down
    /// and still pulls the card out, while the fourth, with 160 and 36, is flat enough to scroll.
    /// </summary>
    [TestCase(-130, -10, false, Description = "along the list")]
    [TestCase(20, -40, true, Description = "out of it")]
    [TestCase(-310, -125, true, Description = "quickly out of it, at an angle")]
    [TestCase(-160, -36, false, Description = "far along the list and a little out of it")]
    public void The_first_movement_of_a_drag_decides(float x, float y, bool isPulledOut)
    {
        var card = OpenList();
        var start = new Vector2(200, 1030);
        World.Ui.Move(start);
        World.Ui.Press();
        // Five equal moves without a frame between them, so the decision has to come from the
        // moves themselves.
        for (var i = 1; i <= 5; i++) World.Ui.Move(start + new Vector2(x, y) * i / 5);
        Game.Frames(1);
        // One press does one thing: either a copy is dragged or the list has scrolled, never both.
        Assert.That((card.DraggingObject != null, Game.Find<Scroll>("list").At.X != 0), Is.EqualTo((isPulledOut, !isPulledOut)));
        World.Ui.Release();
        Game.Frames(1);
        // "finish" comes in both cases, but "begin" and "cancel" only if the card was really
        // pulled out. No drag here ends over the target.
        Assert.That(string.Join(" ", told), Is.EqualTo(isPulledOut ? "begin cancel finish" : "finish"));
    }

    [Test]
    public void A_drop_ends_a_drag_once()
    {
        OpenList();
        Game.Find<DropContainer>("target").Configure((_, _) => told.Add("drop"), null, null);
        World.Ui.Move(new(200, 1030));
        World.Ui.Press();
        // The first move goes straight down and so pulls the card out; the last ends inside the
        // target, which is 300 wide and high at the lower left.
        foreach (var y in new[] { 980, 600, 100 }) World.Ui.Move(new(200, y));
        World.Ui.Release();
        Game.Frames(1);
        Assert.That(told, Is.EqualTo(new[] { "begin", "drop", "finish" }));
    }

    /// <summary>
    /// The callbacks only note their names. The card is also given the list's Scroll, since a press
    /// on it may turn out to be meant for the list.
    /// </summary>
    Draggable OpenList()
    {
        Game.Open<SceneObject>("list");
        var card = Game.Find<Draggable>("card");
        card.Init(_ => told.Add("begin"), _ => told.Add("cancel"), _ => told.Add("finish"), null, null, Game.Find<Scroll>("list"));
        return card;
    }

    [Test]
    public void A_countdown_that_was_hidden_goes_on_when_it_is_seen_again()
    {
        Utils.UpdateTimeDiff(1_000_000);
        var timer = Game.Open<Lobby.Widgets.Timer>("clock");
        timer.StartTimer(Utils.GetCurrentTime() + 60, left => $"{left}", () => told.Add("end"));
        timer.Object.Active = false;
        Game.Seconds(20);
        timer.Object.Active = true;
        // Read without a frame in between, so appearing must refresh the text at once. 39 is
        // allowed too, as a second may just have turned.
        Assert.That(timer.timerText.Value, Is.EqualTo($"{60 - 20}").Or.EqualTo($"{60 - 21}"));
        // About 40 s are left, so 45 s bring the end.
        Game.Seconds(45);
        Assert.That(told, Is.EqualTo(new[] { "end" }));
        timer.Object.Active = false;
        timer.Object.Active = true;
        Assert.That(told, Has.Count.EqualTo(1), "what is over does not end again");
    }

    [Test]
    public void Lines_hand_out_as_many_places_as_they_have()
    {
        var lines = Game.Open<FlexibleLayoutContainer>("lines");
        // Reading GetSpawnPoint takes a place, so it is read just once for each of the four tries.
        // Null means that no line has room.
        string Take() => string.Join(" ", Enumerable.Range(0, 4).Select(_ => lines.GetSpawnPoint?.Name ?? "none"));
        Assert.That(Take(), Is.EqualTo("a a b none"));
        lines.Reset();
        // The tuple is evaluated from left to right: whether "a" is active is seen right after the
        // reset, before places are taken again.
        Assert.That((Game.Find<SceneObject>("a").Active, Take()), Is.EqualTo((false, "a a b none")));
    }

    /// <summary>
    /// PlusBonus adds the difference, 120 - 100 = 20, behind the number, while ColorWithPlus only
    /// colours a lowered one. An unchanged number stays plain even with Color.
    /// </summary>
    [TestCase(120, 100, UtilsUI.BonusesDisplayVariant.PlusBonus, "120<color=#6BC791> (+20)</color>")]
    [TestCase(80, 100, UtilsUI.BonusesDisplayVariant.ColorWithPlus, "<color=#EA6462>80</color>")]
    [TestCase(120, 100, UtilsUI.BonusesDisplayVariant.None, "120")]
    [TestCase(100, 100, UtilsUI.BonusesDisplayVariant.Color, "100")]
    public void A_changed_number_tells_how(float value, float original, UtilsUI.BonusesDisplayVariant variant, string text) =>
        Assert.That(UtilsUI.GetModifiableValueText(value, original, variant), Is.EqualTo(text));
}
