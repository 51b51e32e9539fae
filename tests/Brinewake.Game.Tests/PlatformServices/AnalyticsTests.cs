/*
 * Sends events, errors and screen changes through AnalyticsUtils and compares what arrives at the
 * report service. Listener takes the place of that service and turns each call into one line of
 * text. Services registers it for the game, and Agree gives consent, names the providers and runs
 * Init, after which reports are passed on. The last test uses LocalReports directly and looks at
 * its files.
 */
namespace Brinewake.Game.Tests.PlatformServices;

/// <summary>What the game reports, and in which form each service receives it.</summary>
public class AnalyticsTests : ProfileTest
{
    sealed class Listener : IReportService
    {
        public readonly List<string> Heard = [];
        public bool LeavesDevice => true;
        /// <summary>
        /// Answers at once, so a provider is ready as soon as Init returns and the tests need not
        /// wait.
        /// </summary>
        public void Start(string service, Action<string> ended) => ended("Available");
        /// <summary>
        /// Without values there are no parentheses, while an empty dictionary leaves "()". So
        /// "firebase odd" and "firebase event1()" are different outcomes.
        /// </summary>
        public void Send(string service, string call, IReadOnlyDictionary<string, object>? values = null) =>
            Heard.Add($"{service} {call}{(values == null ? "" : "(" + string.Join(", ", values.Select(value => $"{value.Key}={value.Value}")) + ")")}");
    }

    readonly Listener service = new();

    protected override Services Services()
    {
        // The listener lives as long as the fixture, so lines from an earlier test must go.
        service.Heard.Clear();
        return new Services().Add<IReportService>(service);
    }

    void Agree(params AnalyticsProviderType[] providers)
    {
        // Consent and providers must be set before Init, which reads them to decide whether
        // anything may be sent.
        World.Preferences.Set("gdpr_shown_status", 1);
        AnalyticsUtils.SetEnabledAnalyticsProviders(providers);
        AnalyticsUtils.Instance.Init();
    }

    [Test]
    public void Reports_wait_for_the_player_s_consent_and_the_newest_are_kept()
    {
        AnalyticsUtils.SetEnabledAnalyticsProviders([AnalyticsProviderType.Firebase]);
        AnalyticsUtils.SendError("early", "somewhere");
        // This sends one event more than are kept, event0 to the one numbered MostKept, so event0
        // is dropped. The error is kept apart from the events: it survives although it came first,
        // and is sent last.
        for (var i = 0; i <= AnalyticsUtils.MostKept; i++) AnalyticsUtils.SendEvent($"event{i}");
        AnalyticsUtils.Instance.Init();
        Assert.That(service.Heard, Is.Empty);
        Agree(AnalyticsProviderType.Firebase);
        Assert.That((service.Heard.Count, service.Heard[0], service.Heard[^1]),
            Is.EqualTo((AnalyticsUtils.MostKept + 1, "firebase event1()", "firebase exception(message=early, stack_trace=somewhere)")));
    }

    static IEnumerable<TestCaseData> Reported()
    {
        // The test's name shows only the event and the keys of its parameters, which tells the two
        // battle_end cases apart.
        TestCaseData Case(string name, Dictionary<string, object>? parameters, params string[] heard) =>
            new TestCaseData(name, parameters, heard).SetArgDisplayNames(name + string.Concat(parameters?.Keys.Select(key => " " + key) ?? []));
        Dictionary<string, object> Battle(string result) =>
            new() { ["mode"] = BattleType.Campaign, ["campaign_map"] = "1", ["battle_result"] = result };
        // No expected lines: this event is not passed on to devtodev.
        yield return Case("feedback", null);
        yield return Case("feedback_checkbox", null, "devtodev feedback_checkbox");
        yield return Case("tutorial_end", null, "devtodev tutorial(step=-2)", "devtodev tutorial_end");
        // The line appears twice because the call for a new level and the ordinary event look the
        // same here.
        yield return Case("level_up", new() { ["level"] = 4 }, "devtodev level_up(level=4)", "devtodev level_up(level=4)");
        yield return Case("ships", new() { ["all"] = new[] { "a", "b", "c" }, ["new"] = true }, "devtodev ships(all=a, b, c, new=True)");
        yield return Case("battle_end", Battle("lose"), "devtodev progression_end(name=1, difficulty=1, source=1, success=False)",
            "devtodev battle_end(mode=Campaign, campaign_map=1, battle_result=lose)");
        // Without a map and a result there is no progression to end, so only the ordinary event is
        // sent.
        yield return Case("battle_end", new() { ["mode"] = "Campaign" }, "devtodev battle_end(mode=Campaign)");
    }

    [TestCaseSource(nameof(Reported))]
    public void Steps_of_a_player_s_way_have_calls_of_their_own(string name, Dictionary<string, object>? parameters, string[] heard)
    {
        Agree(AnalyticsProviderType.DevToDev);
        AnalyticsUtils.SendEvent(name, parameters);
        Assert.That(service.Heard, Is.EqualTo(heard));
    }

    [Test]
    public void Of_all_places_only_those_are_counted_that_players_choose()
    {
        Agree(AnalyticsProviderType.Firebase);
        UserProfile.Instance = new();
        UserProfile.SendScreenChangeEvent(LobbyScreen.Briefing, LobbyScreen.Home);
        UserProfile.SendScreenChangeEvent(Dialog.Skirmish, LobbyScreen.Home);
        UserProfile.SendScreenChangeEvent(Dialog.ItemInfo, Dialog.Forge);
        // Of the three changes only the one to ItemInfo is reported; Briefing and Skirmish are
        // left out.
        Assert.That(service.Heard, Is.EqualTo(new[] { "firebase screen_open(screen=ItemInfo, from=Forge)" }));
    }

    [Test]
    public void An_error_is_reported_once_and_what_no_service_understands_is_named()
    {
        Agree(AnalyticsProviderType.DevToDev, AnalyticsProviderType.Firebase);
        AnalyticsUtils.SendEvent("odd", new Dictionary<string, object> { ["text"] = new string('a', 150), ["size"] = 1f });
        World.Log.Warn("no error");
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(2));
        // The float is refused once by each provider. Each of these two errors is reported to both
        // services, which makes 4 lines.
        Assert.That(service.Heard.Count(call => call.Contains("odd : size : 1")), Is.EqualTo(4));
        // One refused value costs the event all its parameters. The shortening of 150 letters to
        // 100 is therefore checked below with a direct conversion.
        Assert.That(service.Heard, Does.Contain("firebase odd"));
        Assert.That(((string)FirebaseAnalyticsProvider.ConvertToFirebaseParameters("long",
            new Dictionary<string, object> { ["text"] = new string('a', 150) })!["text"]).Length, Is.EqualTo(100));
    }

    [Test]
    public void The_log_on_this_machine_stays_small()
    {
        using var reports = new LocalReports();
        var long_text = new Dictionary<string, object> { ["text"] = new string('a', 10_000) };
        // This writes about 4 million characters. Two files must remain, and the margin of 20,000
        // allows for the entry that crosses the limit.
        for (var i = 0; i < 400; i++) reports.Send("firebase", "event" + i, long_text);
        var files = new DirectoryInfo(Path.Combine(Device.Current.SavedFolder, "logs")).GetFiles("analytics*");
        Assert.That((files.Length, files.Max(file => file.Length) < LocalReports.LongestFile + 20_000), Is.EqualTo((2, true)));
    }
}
