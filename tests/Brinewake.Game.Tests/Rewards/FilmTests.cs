/*
 * Checks the offer of an extra reward for watching a film, in the chest dialog and in a row of
 * cards. OpenChests registers a simulated film service and opens the first of two chests before
 * each test. A click on the offer hands the service its callbacks, and the test calls one of them
 * to decide how the film ended.
 */
namespace Brinewake.Game.Tests.Rewards;

/// <summary>This version has no advertisements. With a simulated one the player can get an extra reward.</summary>
public class FilmTests : FleetScreensTest
{
    const int AllPredefined = 99;

    sealed class Cinema : AdsService
    {
        public Action? Seen, Missing, BrokenOff;

        public override bool RewardedVideoReady => true;
        /// <summary>
        /// Shows nothing and keeps the three callbacks, so a test can finish the film at any
        /// moment, even after the dialog has closed.
        /// </summary>
        public override void ShowRewardedAds(string source, Action? onSuccess, Action? onError, Action? onHidden = null) =>
            (Seen, Missing, BrokenOff) = (onSuccess, onError, onHidden);
    }

    readonly Cinema cinema = new();
    int coinsBefore;

    protected override int FirstWins => AllPredefined;

    AdsButton? Offer => World.Root.FindAll<AdsButton>().FirstOrDefault(button => button.Object.InUse);
    RewardDialogObject Panel => World.Root.Find<RewardDialogObject>()!;
    /// <summary>
    /// Coins gained since the start, landed or still deferred.
    /// </summary>
    int Coins => Profile.softCash + UserProfile.DeferredRecourcesReward.softCash - coinsBefore;
    /// <summary>
    /// The record grows by the film's coins but not by those of the chests. The tests can therefore
    /// expect Coins to be 30 more than this.
    /// </summary>
    int CoinsForFilms => Record.softCash - coinsBefore;

    [SetUp]
    public void OpenChests()
    {
        World.Services.Add<AdsService>(cinema);
        coinsBefore = Record.softCash;
        // The two chests hold 10 + 20 = 30 coins.
        List<RewardAdditionalData> chests = [new(new Reward { softCash = 10 }, "lootbox_crate"), new(new Reward { softCash = 20 }, "lootbox_storm")];
        Dialogs.OpenReward(new(), null, chests, AdditionalViewType.Lootbox);
        OpenChest();
    }

    void OpenChest()
    {
        Until(() => World.Root.FindAll<LootboxAnimation>().Any(chest => chest.openWindow.InUse));
        World.Root.Find<LootboxAnimationObject>()!.OnOpenLootbox();
        UntilShown();
    }

    void UntilShown() => Until(() => Panel.nextStepButtonContainer.Active);

    [Test]
    public void A_film_that_was_seen_to_its_end_brings_a_further_card_once()
    {
        Game.Click("adsButton");
        Assert.That(Offer, Is.Null);
        // Breaking off must bring the offer back without a reward. The same holds below for a film
        // that can't be shown.
        cinema.BrokenOff!();
        Assert.That((Offer != null, CoinsForFilms), Is.EqualTo((true, 0)));
        Game.Click("adsButton");
        cinema.Missing?.Invoke();
        Assert.That(Offer, Is.Not.Null, "a film that does not come may be asked for again");
        Game.Click("adsButton");
        cinema.Seen!();
        // One card is the chest's own and the other comes from the film.
        Until(() => Panel.itemsCardsContainer.FindAll<AbstractSimpleRewardCard>().Count() == 2);
        UntilShown();
        Assert.That(Offer, Is.Null);
        Panel.ClaimReward();
        OpenChest();
        Assert.That(Offer, Is.Null, "only one film for all chests");
        Panel.ClaimReward();
        Until(() => Dialogs.CurrentDialogName == Dialog.None);
        Assert.That((CoinsForFilms > 0, Coins), Is.EqualTo((true, 30 + CoinsForFilms)));
    }

    [Test]
    public void Who_goes_on_during_a_film_gets_its_reward_all_the_same()
    {
        Game.Click("adsButton");
        // The second chest has not been opened, yet its coins count as well: all 30 must arrive
        // besides the film's reward, which is reported only after the close.
        Dialogs.CloseCurrentDialog();
        cinema.Seen!();
        Settle();
        Assert.That((CoinsForFilms > 0, Coins), Is.EqualTo((true, 30 + CoinsForFilms)));
    }

    [Test]
    public void In_a_row_of_cards_the_film_stands_last()
    {
        var row = World.Templates.Copy<SkirmishLeagueUnlockDialog>("dialogs/Dialog_skirmish_league_unlock", Dialogs.Object).rewardLogic;
        row.Init(new Reward { softCash = 5, hardCash = 1 }, true);
        row.SetupAdditionalAdsReward(() => row.AddAdditionalAdsReward(new Reward { experience = 3 }), hideButton: false);
        row.cardsContainer.Find<AdsButton>()!.OnAdsClick();
        cinema.Seen!();
        // Null stands for the child without a reward card, the place of the offer. The experience
        // card has to be inserted before it, not appended.
        Assert.That(row.cardsContainer.Children.ToArray().Select(child => child.Get<RewardCard>()?.rewardType),
            Is.EqualTo(new RewardItemType?[] { RewardItemType.Soft, RewardItemType.Hard, RewardItemType.Experience, null }));
    }
}
