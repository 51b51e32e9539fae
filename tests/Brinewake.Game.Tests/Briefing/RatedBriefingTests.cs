/*
 * Follows a player who pays gems for another opponent and risks his streak by leaving.
 * OpenWithStreak prepares client and server alike, opens the briefing and waits in UntilFound
 * until a fight is offered. The tests then press the screen's buttons, reply to the modal window
 * through Answer, and check price, gems, streak and current screen.
 */
namespace Brinewake.Game.Tests.Briefing;

/// <summary>The briefing screen after all predefined opponents, when a search costs gems.</summary>
public class RatedBriefingTests : FleetScreensTest
{
    const int AllPredefined = 99;

    protected override int FirstWins => AllPredefined;
    static int BasePrice => GameParameters.skirmishEnemyResetHardPrice;
    BriefingScreen Screen => (BriefingScreen)Lobby.GetCurrentScreen()!;

    void OpenWithStreak(int streak)
    {
        Record.skirmishPredefinedEnemiesCompleted = AllPredefined;
        // The streak is held on both sides and has to start equal.
        Profile.skirmishStreakRewardCounter = Record.skirmishStreakRewardCounter = streak;
        Open<BriefingScreen>(() => Lobby.OpenBriefing(true), LobbyScreen.Briefing);
        UntilFound();
    }

    void UntilFound()
    {
        // The fight button is hidden during a search, so its return means that an opponent was
        // found.
        Until(() => Screen.fightButtonContainer.Active);
        Wait();
    }

    /// <summary>
    /// Looks for the button inside the modal window, not in the whole scene.
    /// </summary>
    void Answer(string button) => Click(World.Root.Find<ModalWindow>()!.Object.Find<SceneObject>(button)!);

    [Test]
    public void Another_opponent_costs_more_each_time_until_the_streak_is_given_up()
    {
        OpenWithStreak(2);
        var gems = Profile.hardCash;
        Click("resetButtonContainer");
        Assert.That((Screen.fightButtonContainer.Active, Screen.waitingScreen.Active), Is.EqualTo((false, true)));
        UntilFound();
        // The first search costs the base price and the next one is offered at twice that. The
        // server must have charged the same amount.
        Assert.That((gems - Profile.hardCash, Record.hardCash, Screen.resetPriceText.Value),
            Is.EqualTo((BasePrice, Profile.hardCash, $"{2 * BasePrice}")));

        Click("declineButtonContainer");
        // Confirms giving up: the streak falls to 0 and the price returns to its base, while the
        // player stays on the briefing.
        Answer("contextButton");
        Assert.That((Screen.resetPriceText.Value, Profile.skirmishStreakRewardCounter, Lobby.CurrentScreen),
            Is.EqualTo(($"{BasePrice}", 0, LobbyScreen.Briefing)));
    }

    [Test]
    public void Without_the_gems_nothing_is_searched_or_charged()
    {
        OpenWithStreak(0);
        Profile.hardCash = Record.hardCash = 0;
        Click("resetButtonContainer");
        // The fight button is still there, so the shown opponent was kept, and a window opens
        // instead of a search.
        Assert.That((Screen.fightButtonContainer.Active, Profile.hardCash, World.Root.Find<ModalWindow>()!.IsOpened), Is.EqualTo((true, 0, true)));
    }

    [TestCase(0, "", LobbyScreen.Home)]
    [TestCase(2, "contextButton", LobbyScreen.Home)]
    [TestCase(2, "crossButton", LobbyScreen.Briefing)]
    public void Only_a_streak_keeps_the_player_from_leaving(int streak, string answer, LobbyScreen end)
    {
        OpenWithStreak(streak);
        Click("backButtonContainer");
        // Without a streak no question is expected, so the empty answer presses nothing. With a
        // streak of 2, contextButton leaves and loses it, while crossButton stays and keeps it.
        if (answer.Length > 0) Answer(answer);
        Until(() => !Lobby.ScreenChanging);
        Assert.That((Lobby.CurrentScreen, World.Root.Find<ModalWindow>()!.IsOpened), Is.EqualTo((end, false)));
        Assert.That(Profile.skirmishStreakRewardCounter, Is.EqualTo(end == LobbyScreen.Briefing ? streak : 0));
    }
}
