/*
 * Plays the complete game by pressing its buttons: the setup wins the first battle and returns to
 * the lobby, and each test then collects rewards from there. The helpers wait until
 * DeferredRecourcesReward is empty, because the purse is complete only when nothing is on its way.
 * Results are compared with the claimed tasks or with the profile in the simulated service's
 * store, and one test stops and restarts the game in between.
 */
namespace Brinewake.Game.Tests.Missions;

/// <summary>A new player after his first battle in the complete game.</summary>
public class FirstRewardsTests
{
    PlayedGame game = null!;

    static ProfileData Player => UserProfile.Instance;

    [SetUp]
    public void WinTheFirstBattle()
    {
        game = new();
        game.Start(seed: 1);
        game.Until(() =>
        {
            // FirstOrDefault takes the first name that can be pressed, so the order of the list is
            // the priority. Player may still be null while the game starts; the comparisons with 0
            // and 1 are then false. The lobby's buttons are pressed only while the index is 0, so
            // no second battle begins after the victory.
            if (new[]
            {
                "nextStepButtonContainer",
                "progressHintText",
                "fightButtonContainer",
                "fightButton",
            }.FirstOrDefault(game.CanPress) is { } next)
                game.Press(next);
            else if (Player?.skirmishNextPredefinedEnemyIndex == 0 && new[] { "close", "battleButton" }.FirstOrDefault(game.CanPress) is { } way)
                game.Press(way);
            return Player?.skirmishNextPredefinedEnemyIndex == 1 && game.Scene == "LobbyScene";
        }, "the first victory");
        ComeHome();
    }

    [TearDown] public void Close() => game.Dispose();

    /// <summary>The coins of all tasks whose reward has been taken.</summary>
    static int Collected => UserProfile.DailyTasks.Where(task => task.isRewardClaimed).Sum(task => task.reward.softCash);

    /// <summary>
    /// Presses at most one thing per check until the battle button is free, no reward is pending
    /// and no level-up is waiting.
    /// </summary>
    void ComeHome() => game.Until(() =>
    {
        if (new[] { "nextStepButtonContainer", "close" }.FirstOrDefault(game.CanPress) is { } next) game.Press(next);
        else if (game.CanPress("backButton")) game.Type(Key.Escape);
        return game.CanPress("battleButton") && UserProfile.DeferredRecourcesReward.IsEmpty && !UserProfile.isPlayerLevelUp;
    }, "a calm harbour");

    void Collect(string button)
    {
        game.Press(button);
        AwaitCoins();
    }

    void AwaitCoins()
    {
        game.Until(() =>
        {
            if (game.CanPress("nextStepButtonContainer")) game.Press("nextStepButtonContainer");
            // A new level closes the window.
            return (game.CanPress("close") || game.CanPress("battleButton")) && UserProfile.DeferredRecourcesReward.IsEmpty;
        }, "the coins");
    }

    [Test]
    public void He_collects_a_task_a_milestone_and_an_achievement()
    {
        // Taken before any reward, so the expected purse is this plus Collected, whichever task
        // the button belongs to.
        var coins = Player.softCash;
        game.Press("tasksButton");
        Collect("collectReward");
        Assert.That((Player.dailyTaskPoints, Player.softCash), Is.EqualTo((20, coins + Collected)));
        Collect("button");
        // The first milestone is claimed and stays available, the second can be claimed, the third
        // cannot yet.
        Assert.That(UserProfile.DailyTasksMilestones.Select(milestone => (milestone.IsRewardClaimed, milestone.IsAvailable)).Take(3),
            Is.EqualTo(new[] { (true, true), (false, true), (false, false) }));
        game.Press("achievementsTab");
        game.Press(Hand.PointOf(game.World.Root.FindAll<AchievementCard>().First(card => card.IsRewardAvailable).collectReward.Object));
        AwaitCoins();
        Assert.That(UserProfile.achievements!.Select(achievement => achievement.templateId), Has.Some.EndsWith("_2"));
        ComeHome();
        // Compared only after ComeHome, when no deferred reward can still separate the two
        // profiles.
        var stored = game.Stored.profile;
        Assert.That((Player.softCash, Player.level, Player.experience, Player.dailyTaskPoints),
            Is.EqualTo((stored.softCash, stored.level, stored.experience, stored.dailyTaskPoints)));
    }

    [Test]
    public void An_achievement_also_brings_things()
    {
        const string Map = "booster_treasure_map";
        var document = ServerConnection.Instance.simulator.userData;
        // The claim moves the same achievement on to its second stage, which the second cheat
        // completes. This happens directly in the document, so the game learns of it only through
        // GetAchievementsData.
        var fitter = Array.Find(document.achievements!, achievement => achievement.TemplateId == "ach_fitter_1")!;
        fitter.CheatSetComplete();
        fitter.ClaimReward(document.profile);
        fitter.CheatSetComplete();
        ServerConnection.GetAchievementsData(UserProfile.OnGetAchievements);
        game.Until(() => UserProfile.achievements!.Any(achievement => achievement.templateId == "ach_fitter_2"), "the next stage");
        game.Press("tasksButton");
        game.Press("achievementsTab");
        AchievementCard? card = null;
        // The search is repeated because the cards appear some time after the tab is pressed; the
        // assignment inside the condition keeps the card found.
        game.Until(() => (card = game.World.Root.FindAll<AchievementCard>().FirstOrDefault(one => one.Data.templateId == "ach_fitter_2")) != null,
            "its card");
        card!.OnClick();
        ComeHome();
        Assert.That((Player.GetBooster(Map)?.count, game.Stored.profile.boosters!.Single(booster => booster.templateId == Map).count), Is.EqualTo((2, 2)));
    }

    [Test]
    public void Who_leaves_in_the_middle_has_been_paid_once_or_can_still_collect()
    {
        var coins = Player.softCash;
        game.Press("tasksButton");
        game.Press("collectReward");
        // Stops without waiting for the coins. Collected then decides what is right: a claimed
        // task must have paid once, an unclaimed one adds 0.
        game.Stop();
        game.Start(seed: 2);
        ComeHome();
        Assert.That(Player.softCash, Is.EqualTo(coins + Collected));
    }
}
