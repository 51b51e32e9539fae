/*
 * Plays a complete game up to the moment when the rating dialog opens, then checks what follows: a
 * letter after few stars, a reward, a later question or an answer sent again. BeAsked runs before
 * each test and leaves the rating dialog open, so a test begins by answering or closing it. Rate
 * gives the stars, and UntilOpen clicks other dialogs away until the wanted one stands. Addresses
 * that the game wants to open land in a list instead of a real program.
 */
namespace Brinewake.Game.Tests.Rating;

/// <summary>The player is asked to rate the game, in the complete game.</summary>
public class RatingTests
{
    /// <summary>
    /// NUnit by default keeps one fixture instance for all its tests, so BeAsked has to empty this
    /// list each time.
    /// </summary>
    readonly List<Uri> opened = [];
    PlayedGame game = null!;

    /// <summary>
    /// Read anew on each access, because the game is started twice in BeAsked and a kept reference
    /// could belong to the first run.
    /// </summary>
    static ProfileData Player => UserProfile.Instance;
    static DialogController Dialogs => LobbyUI.Instance.DialogController;

    [SetUp]
    public void BeAsked()
    {
        opened.Clear();
        game = new();
        Start();
        Device.Current.IsForDevelopers = true;
        ServerConnection.UseCheat(Cheats.SetLevel, 8, _ => { });
        ServerConnection.UseCheat(Cheats.SkirmishSkip, 0, _ => { });
        ServerConnection.GetSkirmishLeagueReward(SkirmishLeagueTemplateList.Iterator[0].id, _ => { });
        // The three requests above ignore their answers, so this wait is what makes sure they are
        // through before the game stops and starts again.
        game.Until(() => !ServerConnection.IsBusy, "the level");
        game.Stop();
        Start();
        game.World.Display.Opener = address =>
        {
            opened.Add(address);
            return true;
        };
        // Simulates the return from a victory that has completed a winning streak.
        (UserProfile.isWinLastBattle, UserProfile.currentBattleType, UserProfile.lastSkirmishEnemyPredefined) = (true, BattleType.Skirmish, false);
        // The three static values above must be set before this event, which stands for the
        // curtain opening after the battle.
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        UntilOpen(Dialog.RateMe);
    }

    [TearDown] public void Close() => game.Dispose();

    void Start()
    {
        game.Start(seed: 1);
        game.AwaitHome();
    }

    /// <summary>Other announcements may open first.</summary>
    void UntilOpen(Dialog wanted) => game.Until(() =>
    {
        // Returns here even while the wanted dialog is still opening, so that the line below can't
        // press its close button.
        if (Dialogs.CurrentDialogName == wanted) return Dialogs.CurrentDialog is { IsOpened: true };
        if (game.CanPress("close")) game.Press("close");
        return false;
    }, wanted.ToString());

    void Rate(int stars)
    {
        var dialog = (RateMeDialog)Dialogs.CurrentDialog!;
        Assert.That(dialog.rateButton.Interactable, Is.False);
        // Stars count from 1 and the array from 0: Rate(2) presses stars[1]. The rate button can
        // be pressed only after this.
        game.Press(Hand.PointOf(dialog.stars[stars - 1].Object));
        game.Press("rateButton");
    }

    /// <summary>
    /// Two characters are too short for a letter but still bring the present. The longer text has
    /// spaces and an ampersand, which an address may carry in escaped form, so the query is
    /// unescaped before comparing.
    /// </summary>
    [TestCase("Hi", false), TestCase("More fog & fewer gulls, please", true)]
    public void Whoever_is_not_content_can_write_a_letter_and_sees_it_first(string text, bool isLetter)
    {
        var gems = Player.hardCash;
        Rate(2);
        UntilOpen(Dialog.Feedback);
        var form = (FeedbackFormDialog)Dialogs.CurrentDialog!;
        Assert.That(form.sendButton.Interactable, Is.False);
        form.inputText.Value = text;
        game.Press("sendButton");
        if (isLetter)
        {
            game.Until(() => game.CanPress("contextButton"), "the question");
            Assert.That(opened, Is.Empty, "nothing leaves the game unasked");
            game.Press("contextButton");
            Assert.That((opened.Single().Scheme, Uri.UnescapeDataString(opened.Single().Query).Contains(text)), Is.EqualTo(("mailto", true)));
        }
        UntilOpen(Dialog.RewardRemastered);
        game.ComeHome();
        Assert.That((opened.Count, Player.rate, Player.hardCash - gems), Is.EqualTo((isLetter ? 1 : 0, 2, 5)));
    }

    [Test]
    public void A_letter_is_kept_if_no_program_can_send_it()
    {
        // Replaces the opener from BeAsked. False reports that no program took the address, so the
        // form has to stay open with its text.
        game.World.Display.Opener = _ => false;
        Rate(2);
        UntilOpen(Dialog.Feedback);
        var form = (FeedbackFormDialog)Dialogs.CurrentDialog!;
        form.inputText.Value = "More fog";
        game.Press("sendButton");
        game.Press("contextButton");
        game.Pass(2);
        Assert.That((Dialogs.CurrentDialogName, form.inputText.Value), Is.EqualTo((Dialog.Feedback, "More fog")));
    }

    [Test]
    public void Whoever_is_content_gets_his_present_and_is_not_asked_again()
    {
        var gems = Player.hardCash;
        // The back key already works when the curtain opens. The player must receive his reward all the same.
        game.Pass(1);
        Rate(5);
        game.Type(Key.Escape);
        UntilOpen(Dialog.RewardRemastered);
        game.ComeHome();
        Assert.That((Player.rate, Player.hardCash - gems, opened.Count), Is.EqualTo((5, 5, 0)));
        // Eight days bring the question back after a mere close, as the next test shows. Here the
        // answer keeps it away.
        game.Pass(TimeSpan.FromDays(8));
        Assert.That(game.World.Root.Find<RateMeController>()!.HasInfoToShow(), Is.False);
    }

    [Test]
    public void Whoever_has_bought_something_is_asked_before_the_shop_comes_back()
    {
        game.Press("close");
        game.ComeHome();
        game.Pass(TimeSpan.FromDays(8));
        Dialogs.OpenShop(ShopCategory.Hard);
        ShopCard? card = null;
        // The condition also stores its find: the wait ends in the frame in which a first card
        // with an in-app price exists.
        game.Until(() => (card = game.World.Root.FindAll<ShopCard>().FirstOrDefault(one => one.PriceType == PurchasePriceType.InApp)) != null,
            "the shop");
        card!.OnCardClick();
        game.Press("takeIt");
        game.Until(() =>
        {
            if (game.CanPress("nextStepButtonContainer")) game.Press("nextStepButtonContainer");
            return Dialogs.CurrentDialog is RateMeDialog { IsOpened: true };
        }, "the question");
        // The shop was opened before the purchase and lies under the question, so it must be
        // current once the question closes.
        game.Press("close");
        Assert.That(Dialogs.CurrentDialogName, Is.EqualTo(Dialog.Shop));
    }

    [Test]
    public void An_answer_that_was_lost_on_its_way_is_sent_again()
    {
        game.Press("close");
        // Leaves an answer of three stars pending without any click on a star. After eight days it
        // must reach the profile, and its stored entry must be gone.
        RateMeController.InitRateInfo("rate_after_league", 3);
        game.ComeHome();
        game.Pass(TimeSpan.FromDays(8));
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        UntilOpen(Dialog.RewardRemastered);
        Assert.That((Player.rate, game.World.Preferences.Has("rate_info")), Is.EqualTo((3, false)));
    }
}
