/*
 * Checks the overlays drawn over the game: the loading curtain's fade, the shared modal window and
 * the price check on its button. A test opens a window by its template path, drives it with calls,
 * clicks and simulated time, then reads its state. Callbacks write words into one shared list,
 * which shows which of them ran and how often.
 */
namespace Brinewake.Game.Tests.Windows;

public class OverlayTests : GameTest
{
    readonly List<string> ended = [];

    /// <summary>
    /// NUnit by default runs a fixture's tests on one instance, so words left by one test would
    /// reach the next.
    /// </summary>
    [SetUp] public void Forget() => ended.Clear();

    [Test]
    public void A_fade_takes_over_from_the_running_one()
    {
        var fade = Game.Open<LoadingCurtain>("common/loading_curtain").fadeAnimation;
        (fade.fadeTime, fade.fadeDelay) = (1, 0.3f);
        fade.SetVisible(true);
        fade.FadeOut(() => ended.Add("out"));
        Game.Seconds(0.25);
        Assert.That(fade.canvasGroup.Alpha, Is.EqualTo(1), "it rests before it begins");
        // By now 0.25 + 0.55 = 0.8 s have passed; less the 0.3 s delay, that is half of the 1 s
        // fade.
        Game.Seconds(0.55);
        Assert.That(fade.canvasGroup.Alpha, Is.EqualTo(0.5f).Within(0.03f));
        fade.FadeIn(() => ended.Add("in"));
        // Long enough only if the rise starts from the current 0.5 and skips the 0.3 s delay. The
        // replaced fade must not report, so "out" stays absent.
        Game.Seconds(0.55);
        Assert.That((fade.canvasGroup.Alpha, fade.IsVisible, string.Join(" ", ended)), Is.EqualTo((1f, true, "in")));
    }

    [Test]
    public void Nobody_waits_for_a_curtain_that_is_not_there()
    {
        Game.Open<LoadingCurtain>("common/loading_curtain").FadeOut(() => ended.Add("out"));
        // No time runs before this, so the callback has to come within FadeOut itself.
        Assert.That(ended, Has.Count.EqualTo(1));
    }

    [TestCase("sink", true), TestCase("SiNK", true), TestCase("sin", false)]
    public void A_profile_is_deleted_only_with_the_word_for_it(string typed, bool isArmed)
    {
        var window = Game.Open<ModalWindow>("common/modal_window");
        var waiting = Game.Open<WaitingScreen>("common/waiting_screen");
        World.Services.Add(window).Add(waiting);
        Add<DeleteProfileButton>().OnClick();
        window.input.Value = typed;
        Assert.That(window.contextButton.Rect.Paint, Is.EqualTo((string)(isArmed ? window.redButtonBack : window.grayButtonBack)));
        if (!isArmed) window.OnContextButtonPressed();
        Assert.That((window.IsOpened, waiting.IsActive), Is.EqualTo((true, false)));
    }

    /// <summary>For example when he could save his winning streak after a defeat.</summary>
    [Test]
    public void Nobody_is_sent_to_the_shop_from_a_battle()
    {
        UserProfile.Instance = new();
        var hint = Game.Open<PopupHintWindow>("common/tooltip");
        World.Services.Add(hint);
        var button = Game.Open<ModalWindow>("common/modal_window").contextButton;
        button.AddCurrency(RewardItemType.Hard, 5);
        Assert.That((button.Check(), hint.Object.Active, hint.contextButton.Object.Active), Is.EqualTo((false, true, false)));
    }

    [Test]
    public void The_shared_window_answers_one_question_at_a_time()
    {
        var window = Game.Open<ModalWindow>("common/modal_window");
        Assert.That(window.IsOpened, Is.False);
        window.ShowConfirm("rebind_title", "rebind_content", "common_button_yes", () => ended.Add("yes"));
        // Asked while the first question is still open, so the click below must yield "yes" alone.
        window.ShowExit(() => ended.Add("exit"));
        window.SetRedButton();
        Game.Frames(1);
        Game.Click("contextButton");
        Assert.That(ended, Is.EqualTo(new[] { "yes" }));
        Game.Click("crossButton");
        Assert.That(window.IsOpened, Is.False, "without an action of its own a button closes");
        // Green here, after SetRedButton above, shows that the red does not carry over to a new
        // question.
        window.ShowRaidCancelRequest(null);
        Assert.That((window.crossButton.Active, window.cancelButtonContainer.Active, window.contextButton.Rect.Paint),
            Is.EqualTo((false, true, (string)window.greenButtonBack)));
    }
}
