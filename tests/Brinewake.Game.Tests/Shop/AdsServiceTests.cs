/*
 * Tests how AdsService loads and shows advertisements, and which callback it gives for each
 * outcome. Supplier stands in for the provider and holds one Kind for films and one for pictures.
 * A test calls Answer to end a loading attempt and End to finish a showing. These raise the events
 * the service listens to, and the test then reads the noted requests, showings and callbacks.
 */
namespace Brinewake.Game.Tests.Shop;

/// <summary>Uses a simulated provider of advertisements that the test controls.</summary>
public class AdsServiceTests : ProfileTest
{
    sealed class Kind : IAdsKind
    {
        public event Action? Loaded, LoadFailed, Hidden, DisplayFailed, RewardReceived;
        /// <summary>
        /// The times of the load requests, rounded to whole seconds.
        /// </summary>
        public readonly List<double> Asked = [];
        public readonly List<string> Shown = [];
        public bool IsThere;

        public bool IsReady(string adUnitId) => IsThere;
        public void Load(string adUnitId) => Asked.Add(Math.Round(World.Current.RealTime));
        public void Show(string adUnitId, string placement) => Shown.Add($"{adUnitId} {placement}");

        public void Answer(bool isThere)
        {
            // Set before the event is raised, so that a listener asking IsReady already gets the
            // new answer.
            IsThere = isThere;
            (isThere ? Loaded : LoadFailed)?.Invoke();
        }

        public void End(string how)
        {
            // An advertisement is used up by its showing: another Answer(true) is needed before
            // the next one is ready.
            IsThere = false;
            (how switch { "seen" => RewardReceived, "failed" => DisplayFailed, _ => Hidden })?.Invoke();
            // A film that was seen raises two events, the reward and then the closing, while the
            // other outcomes raise one.
            if (how == "seen") Hidden?.Invoke();
        }
    }

    sealed class Supplier : IAdsSdk
    {
        public readonly Kind Films = new(), Pictures = new();
        public bool IsInitialized { get; private set; }
        public event Action? Initialized;
        public string RewardedAdUnitId => "films";
        public string InterstitialAdUnitId => "pictures";
        public IAdsKind Rewarded => Films;
        public IAdsKind Interstitial => Pictures;
        public void Initialize(IReadOnlyList<string> adUnitIds)
        {
            IsInitialized = true;
            // Raised inside the call, so a listener must be attached before Initialize is called.
            Initialized?.Invoke();
        }
        public void SetMuted(bool value) { }
        public void SetPrivacy(bool userConsent, bool doNotSell, bool ageRestrictedUser) { }
        public void ShowMediationDebugger() { }
        public void ShowCreativeDebugger() { }
    }

    Supplier supplier = null!;
    List<string> told = null!;
    AdsService ads = null!;

    [SetUp]
    public void Begin()
    {
        (supplier, told) = (new(), []);
        ads = new(supplier, new SceneObject(World, "Runner", World.Root).Add<RoutineRunner>());
        ads.Initialize();
    }

    void Ask(string name) =>
        ads.ShowRewardedAds(name, () => told.Add(name + " seen"), () => told.Add(name + " failed"), () => told.Add(name + " hidden"));

    [Test]
    public void Failures_are_repeated_later_each_time()
    {
        Game.Seconds(1);
        for (var tries = 0; tries < 4; tries++)
        {
            supplier.Films.Answer(false);
            // Longer than the longest expected delay of 8 seconds, so each new request is made
            // before the next failure.
            Game.Seconds(9);
        }
        var asked = supplier.Films.Asked;
        Assert.That(asked.Count, Is.EqualTo(6), "at once, in the first frame, and after each failure");
        // The failures come at about 1, 10, 19 and 28 seconds. The first two requests are skipped,
        // and the others are expected at about 3, 14, 27 and 36, which makes delays of 2, 4, 8 and
        // 8.
        Assert.That(asked.Skip(2).Select((time, i) => time - (1 + 9 * i)), Is.EqualTo(new[] { 2, 4, 8, 8 }).Within(1));
    }

    [TestCase("seen")]
    [TestCase("failed")]
    [TestCase("hidden")]
    public void A_film_ends_once(string how)
    {
        Ask("early");
        Game.Seconds(1);
        Assert.That(ads.RewardedVideoReady, Is.False);
        supplier.Films.Answer(true);
        Assert.That(ads.RewardedVideoReady);
        Ask("shop");
        Ask("second");
        supplier.Films.End(how);
        Ask("late");
        // The order matters: "early" and "late" fail because no film is ready, and "second" is
        // turned away as hidden while "shop" still runs. "shop" appears once even when seen,
        // though the closing follows the reward.
        Assert.That(told, Is.EqualTo(new[] { "early failed", "second hidden", "shop " + how, "late failed" }));
        Assert.That(supplier.Films.Shown, Is.EqualTo(new[] { "films shop" }));
    }

    [Test]
    public void Between_battles_it_ends_with_its_closing()
    {
        Game.Seconds(1);
        supplier.Pictures.Answer(true);
        ads.ShowInterstitialAds("end", () => told.Add("closed"), () => told.Add("failed"));
        supplier.Pictures.End("hidden");
        // The picture is used up by now, so this request must fail. It passes no callback for the
        // closing.
        ads.ShowInterstitialAds("end", null, () => told.Add("failed"));
        Assert.That(told, Is.EqualTo(new[] { "closed", "failed" }));
    }
}
