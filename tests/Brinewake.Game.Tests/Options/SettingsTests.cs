/*
 * Checks how Settings stores the player's choices, replaces unusable ones and applies them, and
 * how BenchmarkTest picks a quality. Settings reads the preferences of the current world when it
 * is constructed, so a test that prepares stored data does so first and constructs the object
 * afterwards. Setters change the object, Save stores it, and ApplyAll hands the values to audio,
 * display, interface and localization. Restart carries only the preferences into a new game, so
 * whatever is still known afterwards must have been stored.
 */
namespace Brinewake.Game.Tests.Options;

/// <summary>One of these tests changes a variable of the whole process.</summary>
[NonParallelizable]
public class SettingsTests : GameTest
{
    readonly SilentAudio audio = new();

    /// <summary>Opens a new game with the same preferences, as after a restart of the program.</summary>
    void Restart()
    {
        // The preferences are taken before the game closes, since World is a new one after
        // OpenGame. They must be back in place before the next Settings is constructed.
        var preferences = World.Preferences;
        CloseGame();
        OpenGame();
        World.Preferences = preferences;
    }

    [Test]
    public void The_first_start_writes_what_it_chose()
    {
        Device.Current.Language = "uk";
        var settings = new Settings(audio);
        // With nothing stored, the device's language decides: "uk" leads to Russian.
        // RestartBenchmark is true because no quality has been measured yet.
        Assert.That((settings.Music, settings.Sound, settings.Language, settings.Quality, settings.FPS, settings.RestartBenchmark),
            Is.EqualTo((1f, 1f, GameLanguage.Russian, QualityLevel.High, FPSLimit.Limit60, true)));
        Assert.That(World.Preferences.Has(Settings.LocalDataName));
    }

    [Test]
    public void A_setting_survives_a_restart_and_holds_once_applied()
    {
        var settings = new Settings(audio);
        settings.SetMusic(0.25f);
        settings.SetQualityLevel(QualityLevel.Low);
        settings.SetLanguage(GameLanguage.German);
        settings.Save();
        Restart();
        settings = new Settings(audio);
        // Reading alone applies nothing: the stored language is German, but Localization still
        // says English until ApplyAll runs.
        Assert.That((settings.Music, settings.Quality, Localization.Instance.CurrentLanguage),
            Is.EqualTo((0.25f, QualityLevel.Low, GameLanguage.English)));
        settings.ApplyAll();
        // The display counts quality levels from 0, so Low arrives there as 0.
        Assert.That((audio.Volumes["_Music"], World.Current.Display.Quality, Localization.Instance.CurrentLanguage),
            Is.EqualTo((0.25f, 0, GameLanguage.German)));
    }

    /// <summary>If no program has stored anything yet, the system's data folder must be created.</summary>
    [Test, Platform("Linux")]
    public void A_new_machine_keeps_the_player_where_it_keeps_all_others()
    {
        const string Variable = "XDG_DATA_HOME";
        // The variable belongs to the whole process, so it is put back even if the assertion
        // fails. A null value, meaning it was not set before, removes it again.
        var before = Environment.GetEnvironmentVariable(Variable);
        Environment.SetEnvironmentVariable(Variable, "/not/made/yet");
        try { Assert.That(new Device().SavedFolder, Is.EqualTo("/not/made/yet/Brinewake")); }
        finally { Environment.SetEnvironmentVariable(Variable, before); }
    }

    [Test]
    public void Damaged_settings_start_anew()
    {
        // The JSON ends after the colon and cannot be parsed, so the usual volume of 1 must come
        // back instead of an exception.
        World.Preferences.Set(Settings.LocalDataName, "{\"Music\":");
        Assert.That(new Settings(audio).Music, Is.EqualTo(1));
    }

    [Test]
    public void What_nobody_can_have_set_becomes_the_usual()
    {
        World.Preferences.Set(Settings.LocalDataName,
            """{"Music":0.5,"Sound":"NaN","Language":99,"Quality":-3,"FPS":77,"WindowMode":12,"InterfaceSize":0}""");
        // Each value is judged by itself: Music keeps its valid 0.5, while the six others fall
        // back to their defaults.
        var settings = new Settings(audio);
        Assert.That((settings.Music, settings.Sound, settings.Language, settings.Quality, settings.FPS, settings.WindowMode, settings.InterfaceSize),
            Is.EqualTo((0.5f, 1f, GameLanguage.English, QualityLevel.High, FPSLimit.Limit60, WindowMode.Window, 1f)));
    }

    /// <summary>
    /// The applied size stays within 1 and 1.2 here: 1.3 comes out as 1.2, 1.1 is kept, and 0.5
    /// comes out as 1.
    /// </summary>
    [TestCase(1.3f, 1.2f, Description = "the largest that older versions offered"), TestCase(1.1f, 1.1f), TestCase(0.5f, 1)]
    public void The_interface_always_fits(float stored, float applied)
    {
        World.Preferences.Set(Settings.LocalDataName, $"{{\"InterfaceSize\":{stored}}}");
        new Settings(audio).ApplyAll();
        Assert.That(World.Ui.Size, Is.EqualTo(applied));
    }

    [Test]
    public void Setting_what_is_set_changes_nothing()
    {
        var settings = new Settings(audio);
        var changes = 0;
        GlobalEventManager.Subscribe(GlobalEvents.QualityChanged, () => changes++);
        // High is already the default, so this call must not send QualityChanged. Only the change
        // to Ultra counts, which gives 1.
        settings.SetQualityLevel(QualityLevel.High);
        settings.SetQualityLevel(QualityLevel.Ultra);
        Assert.That(changes, Is.EqualTo(1));
    }

    /// <summary>
    /// The numbers are frames per second at medium and at high quality. At 20 or 3 on medium, Low
    /// is chosen and high is never reported. At 40, high is measured too: 20 there leads back to
    /// Medium, 30 is enough for High.
    /// </summary>
    [TestCase(20, 20, QualityLevel.Low, null)]
    [TestCase(3, 3, QualityLevel.Low, null)]
    [TestCase(40, 20, QualityLevel.Medium, 20)]
    [TestCase(40, 30, QualityLevel.High, 30)]
    public void The_first_lobby_tells_what_the_machine_sustains(int medium, int high, QualityLevel chosen, int? reportedHigh)
    {
        var settings = new Settings(audio);
        BenchmarkTest.Instance.RunWhenScreenOpens();
        World.Frame(0.01f);
        Assert.That(settings.Quality, Is.EqualTo(QualityLevel.High), "nothing is shown yet");
        GlobalEventManager.SendEvent(GlobalEvents.ScreenFadeOut);
        // The limit of 50 seconds of game time ends the loop if the benchmark never completes; the
        // assertion below then fails instead of the test hanging.
        while (!BenchmarkTest.Instance.IsComplete && World.RealTime < 50)
        {
            World.Display.HasFocus = true;
            // The frame length follows the quality that is set at the moment, so the simulated
            // machine slows down as soon as the benchmark switches to High.
            World.Frame(1f / (settings.Quality == QualityLevel.High ? high : medium));
            // The player minimises the window again and again.
            World.Display.HasFocus = false;
            // A frame of 0.1 seconds is only 10 per second. If frames without focus were counted,
            // the reported average would fall below the expected 40.
            World.Frame(0.1f);
        }
        Assert.That((settings.Quality, settings.FPS, settings.RestartBenchmark), Is.EqualTo((chosen, FPSLimit.Optimal, false)));
        var report = AnalyticsUtils.Instance.DeferredEvents.Single().Parameters!;
        Assert.That((report["average_fps"], report.GetValueOrDefault("average_fps_high")), Is.EqualTo(((object)medium, (object?)reportedHigh)));
    }

    [Test]
    public void The_frame_rate_that_the_player_chooses_meanwhile_stays()
    {
        var settings = new Settings(audio);
        BenchmarkTest.Instance.Run();
        // Left alone, the benchmark ends with FPSLimit.Optimal; a limit chosen while it runs takes
        // precedence.
        settings.SetFPSLimit(FPSLimit.Limit30);
        while (!BenchmarkTest.Instance.IsComplete) World.Frame(0.02f);
        Assert.That(settings.FPS, Is.EqualTo(FPSLimit.Limit30));
    }

    [Test]
    public void What_the_player_chooses_meanwhile_stays_also_after_a_restart()
    {
        var settings = new Settings(audio);
        BenchmarkTest.Instance.Run();
        while (settings.Quality != QualityLevel.High) World.Frame(0.02f);
        // The choice is made after the benchmark has gone up to High, so its result could still
        // overwrite it.
        settings.SetQualityLevel(QualityLevel.Medium);
        settings.Save();
        // 500 frames of 0.02 seconds give the benchmark 10 more seconds in which it must leave the
        // saved choice alone.
        for (var frame = 0; frame < 500; frame++) World.Frame(0.02f);
        Restart();
        settings = new Settings(audio);
        Assert.That((settings.Quality, settings.RestartBenchmark), Is.EqualTo((QualityLevel.Medium, false)));
    }
}
