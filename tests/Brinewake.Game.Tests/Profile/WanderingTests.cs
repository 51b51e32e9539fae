/*
 * Lets a simulated player roam the whole game and compares what the client shows with what the
 * rules service stored, or collects clicks that had no effect. Wanderer performs the steps and
 * keeps the story printed on a failure. The seed determines the player's level and, in the click
 * test, also his wealth, his ads and how far the clock has moved.
 */
namespace Brinewake.Game.Tests.Profile;

/// <summary>Whatever a player does, the client must show what the rules service has stored, and Escape must lead him home.</summary>
[Parallelizable(ParallelScope.All)]
public class WanderingTests
{
    const int Walks = 12, Deeds = 60, Clicks = 400, DaysBetween = 9;
    static readonly int[] levels = [1, 8, 20, 37];

    static IEnumerable<int> Seeds => Enumerable.Range(1, Rounds.Or(6));

    /// <summary>
    /// Both lists put daily tasks before achievements and format them alike, so they can be
    /// compared as plain text, order included.
    /// </summary>
    static IEnumerable<string> ShownTasks => UserProfile.DailyTasks.Concat(UserProfile.achievements!)
        .Select(task => $"{task.templateId} {task.value} {task.isCompleted} {task.isRewardClaimed}");

    static IEnumerable<string> StoredTasks
    {
        get
        {
            var document = ServerConnection.Instance.simulator.userData;
            return document.dailyTasks!.tasks!.Select(task => task.ToServerMissionData())
                .Concat(document.achievements!.Select(achievement => achievement.ToServerMissionData()))
                .Select(task => $"{task.templateId} {task.value} {task.isCompleted} {task.isRewardClaimed}");
        }
    }

    [TestCaseSource(nameof(Seeds))]
    public void What_he_sees_is_what_is_stored(int seed)
    {
        using var player = new Wanderer(seed, levels[seed % levels.Length]);
        for (var walk = 0; walk < Walks; walk++)
        {
            player.Wander(Deeds);
            // The comparison is made on the home screen after each round of 60 deeds, so a failure
            // points to a short stretch of play.
            player.GoHome();
            Assert.That(ProfileState.Differences(UserProfile.Instance, ServerDataConverter.ConvertUserProfile(player.Game.Stored.profile)), Is.Empty,
                () => player.Story);
            Assert.That(ShownTasks, Is.EqualTo(StoredTasks), () => player.Story);
        }
        TestContext.Out.WriteLine($"{player.Battles} battles, {player.Restarts} restarts, {player.Places.Count} screens and dialogs");
    }

    [TestCaseSource(nameof(Seeds))]
    public void Whatever_he_can_click_does_something(int seed)
    {
        // Every third seed has ads that succeed at once; the others have none. Seed 4 starts 36
        // days later, at level 1 and not rich, since 4 / 4 is odd.
        var game = new PlayedGame { Ads = seed % 3 == 0 ? new ShortAds() : null };
        game.Pass(TimeSpan.FromDays(seed * DaysBetween));
        using var player = new Wanderer(seed, levels[seed % levels.Length], game, isRich: seed / levels.Length % 2 == 0) { IsAttentive = true };
        player.Wander(Clicks);
        TestContext.Out.WriteLine($"{player.Battles} battles, {player.Restarts} restarts, {player.Places.Count} screens and dialogs");
        Assert.That(player.VainClicks.Select(click => $"{click.Key}\nafter\n{click.Value}\n"), Is.Empty);
    }

    /// <summary>They end at once.</summary>
    sealed class ShortAds : AdsService
    {
        public override bool RewardedVideoReady => true;
        public override void ShowRewardedAds(string source, Action? onSuccess, Action? onError, Action? onHidden = null) => onSuccess?.Invoke();
    }
}
