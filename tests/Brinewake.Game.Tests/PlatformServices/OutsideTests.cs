/*
 * Starts the game against a local server while the outside services behave in one of four ways,
 * and checks sign-in, consent, analytics and logged errors. The kind of answer and the server's
 * parameters are set before Start, because the services are asked during loading.
 */
namespace Brinewake.Game.Tests.PlatformServices;

/// <summary>The game works without external services, whether they are missing, fail or answer late.</summary>
public class OutsideTests : LoginTest
{
    /// <summary>Waits for a condition, ignoring logged errors.</summary>
    void Go(Func<bool> isThere)
    {
        for (var tries = 0; !isThere(); tries++)
        {
            // Each try passes 0.01 seconds of game time and sleeps a real millisecond, which gives
            // work on other threads a chance to finish. After 20,000 tries the test fails and
            // names the scene.
            Assert.That(tries, Is.LessThan(20000), Scene);
            World.Frame(0.01f);
            Thread.Sleep(1);
        }
    }

    [TestCase(ServiceAnswers.None), TestCase(ServiceAnswers.Work), TestCase(ServiceAnswers.Fail), TestCase(ServiceAnswers.Late)]
    public void A_first_start_reaches_home(ServiceAnswers answers)
    {
        Outside.Current.Answers = answers;
        // The last name belongs to no provider and must not disturb the others.
        Server.Parameters[Utils.GetAnalyticsProvidersStorageKey()] = "engine,devtodev,facebook,firebase,nobody";
        Server.Parameters[Utils.GetTrafficQualityProvidersStorageKey()] = "appsflayer";
        Start();
        // Without services the consent window is not awaited, and the stored status must remain 0.
        if (answers != ServiceAnswers.None)
        {
            Go(() => World.Root.Find<GDPRWindow>() is { Shown: true });
            World.Root.Find<GDPRWindow>()!.accountButton.OnClick(World.Ui.Pointer);
        }
        Go(() => Scene == "LobbyScene");
        var since = World.RealTime;
        // Home may be reached before late services answer, so twice their delay passes before
        // anything is compared.
        Go(() => World.RealTime - since > 2 * Outside.LateSeconds);
        var isSignedIn = answers is ServiceAnswers.Work or ServiceAnswers.Late;
        Assert.Multiple(() =>
        {
            Assert.That(ServerConnection.Instance.SocialNetworkId, Is.EqualTo(isSignedIn ? 2 : 0));
            Assert.That(World.Preferences.Number("auto_login_to_social"), Is.EqualTo(isSignedIn ? 2 : 0), "the next start signs in by itself");
            Assert.That(World.Preferences.Number("gdpr_shown_status"), Is.EqualTo(answers == ServiceAnswers.None ? 0 : 1),
                "nobody is said to have agreed who was not asked");
            // Missing services also count as a finished sign-in; only failing ones keep the task
            // from succeeding.
            Assert.That(World.Services.Get<CloudServicesManager>().SignedInTask.IsCompletedSuccessfully, Is.EqualTo(answers != ServiceAnswers.Fail));
            Assert.That(AnalyticsUtils.Instance.DeferredEvents, Is.Empty);
            // Only the part before the first colon is compared, without the details that follow,
            // and in any order.
            Assert.That(Game.TakeErrors().Select(error => error.Split(':')[0]),
                Is.EquivalentTo(answers == ServiceAnswers.Fail
                    ? ["Could not resolve all Firebase dependencies", "GPGS authentication internal error"] : Array.Empty<string>()));
        });
    }

    [Test]
    public void Without_an_account_to_sign_in_with_nobody_is_reminded_of_it()
    {
        // Even after 50 sessions without an account there must be no reminder.
        World.Preferences.Set(ServerConnection.SessionsWithoutAccount, 50);
        LogIn();
        Assert.That(World.Services.Get<AuthorizationReminderInformationProvider>().HasInfoToShow(), Is.False);
    }
}
