/*
 * Plays the complete game with local versions of the partner services and checks what reaches the
 * player's gems. Each test starts from a calm home screen, lets a partner offer something, and
 * then drives the windows as a player would. Dialogs, the profile and the server work over several
 * frames, so the tests wait with game.Until before they compare amounts.
 */
using System.Text;

namespace Brinewake.Game.Tests.Partners;

/// <summary>Payments from external partners are granted exactly once. The released game has no such partners.</summary>
public class PartnerTests
{
    PlayedGame game = null!;

    static ProfileData Player => UserProfile.Instance;
    static DialogController Dialogs => LobbyUI.Instance.DialogController;
    /// <summary>
    /// The casts reach the members with which a test steers the service; they fail if another
    /// implementation is registered.
    /// </summary>
    LocalOfferwall Offerwall => (LocalOfferwall)game.World.Services.Get<IOfferwall>();
    LocalRewardsStore Store => (LocalRewardsStore)game.World.Services.Get<IRewardsStore>();

    [SetUp]
    public void Open()
    {
        game = new();
        game.Start(seed: 1);
        game.ComeHome();
    }

    [TearDown] public void Close() => game.Dispose();

    /// <summary>
    /// The name alone is not enough: a click must wait until the current dialog also says that it
    /// is opened.
    /// </summary>
    void UntilOpen(Dialog dialog) =>
        game.Until(() => Dialogs.CurrentDialogName == dialog && Dialogs.CurrentDialog is { IsOpened: true }, dialog.ToString());

    [Test]
    public void Gems_earned_with_partners_are_collected_once()
    {
        var gems = Player.hardCash;
        Offerwall.Balance = 7;
        // The end of a screen change makes the game ask for the balance. Doing it twice checks
        // that the same 7 gems are not offered for payment twice.
        for (var tries = 0; tries < 2; tries++)
        {
            GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
            game.Pass(0.5);
        }
        UntilOpen(Dialog.TapjoyReward);
        var window = (TapjoyRewardDialog)Dialogs.CurrentDialog!;
        window.OnCollectClick();
        // The second click on the same window must not pay again: the player gains 7, not 14, and
        // the balance is used up.
        window.OnCollectClick();
        game.ComeHome();
        Assert.That((Player.hardCash - gems, Offerwall.Balance), Is.EqualTo((7, 0)));
    }

    /// <summary>
    /// An expected null means that the offerwall opened: the callback must really have passed null,
    /// since the text starts out empty. With a fault, the text is empty and nothing opens.
    /// </summary>
    [TestCase(true, "", null), TestCase(false, "", "tapjoy_no_content_error_text"), TestCase(true, "broken", "")]
    public void Offers_open_or_it_is_said_why_not(bool hasContent, string fault, string? expected)
    {
        var (service, told) = (game.World.Services.Get<TapjoyService>(), "");
        service.SetContentRequestCallback(text => told = text);
        (Offerwall.HasContent, Offerwall.Fault) = (hasContent, fault);
        service.ShowOfferwall();
        game.Until(() => !service.IsAwaited, "an answer");
        Assert.That((told, Offerwall.IsOpen, Offerwall.Consent), Is.EqualTo((expected, expected == null, false)));
    }

    [Test]
    public void Each_exchange_in_the_rewards_store_is_paid_when_the_player_comes_back()
    {
        var gems = Player.hardCash;
        game.World.Services.Get<ScutiShopHandler>().OpenStore();
        // Only the first two are valid. A negative amount, an empty id and text that is not JSON
        // are dropped, which leaves 2 transactions worth 10 + 3 = 13 gems.
        foreach (var payload in new[] { Exchange("a", 10), Exchange("b", 3), Exchange("c", -5), Exchange("", 9), "no exchange at all" })
            Store.Exchange(payload);
        game.Until(() => Player.scutiTransactions.Count == 2 && !ServerConnection.IsBusy, "the notes");
        // While the store is open, exchanges are only noted; the gems follow after Leave.
        Assert.That(Player.hardCash, Is.EqualTo(gems));
        Store.Leave();
        var windows = 0;
        // Presses each reward window away and counts it. The end is reached when no transaction,
        // dialog or deferred reward is left, and two windows must have appeared, one for each
        // exchange.
        game.Until(() =>
        {
            if (game.CanPress("nextStepButtonContainer"))
            {
                windows++;
                game.Press("nextStepButtonContainer");
            }
            return Player.scutiTransactions.Count == 0 && Dialogs.CurrentDialogName == Dialog.None && UserProfile.DeferredRecourcesReward.IsEmpty;
        }, "the payment");
        Assert.That((Player.hardCash - gems, windows), Is.EqualTo((13, 2)));
    }

    static string Exchange(string id, int earned) =>
        $$"""{"id": "{{id}}", "scutisSpent": 100, "currencyEarned": {{earned}}, "currencyName": "crystals"}""";

    [Test]
    public void A_first_visit_to_a_page_brings_a_present_and_a_page_that_does_not_open_is_no_visit()
    {
        var pages = new SocialServiceSettings();
        // The empty first entry gets no row, so rows[0] is the harbour and rows[1] the cellar.
        pages.Load(new MemoryStream(Encoding.UTF8.GetBytes("""[{}, {"id": "harbour", "image": "coin", "uri_link": "https://example.org/harbour", "reward_tag": "rate_gift"}, {"id": "cellar", "image": "coin", "uri_link": "file:///etc/passwd", "reward_tag": "rate_gift"}]""")));
        pages.MakeCurrent();
        var (gems, opened) = (Player.hardCash, new List<Uri>());
        game.World.Display.Opener = address =>
        {
            opened.Add(address);
            return true;
        };
        Dialogs.OpenDialog(new(Dialog.JoinSocial, RateMeTemplateList.Get("social_after_map")));
        UntilOpen(Dialog.JoinSocial);
        var rows = Dialogs.CurrentDialog!.Object.FindAll<SocialButtonWithReward>().ToArray();
        foreach (var row in rows) row.OnJoinClick();
        game.Until(() => Player.IsSocialServiceVisited("harbour"), "the visit");
        // The file address never reaches the opener, so one page was opened, and the cellar's row
        // still offers its join button.
        Assert.That((opened.Count, rows[1].joinButton.Object.Active, Player.IsSocialServiceVisited("cellar")), Is.EqualTo((1, true, false)));
        rows[0].OnClaimClick();
        game.Until(() => Player.IsSocialRewardClaimed("harbour") && !ServerConnection.IsBusy, "the present");
        game.ComeHome();
        Assert.That(Player.hardCash, Is.GreaterThan(gems));
    }
}
