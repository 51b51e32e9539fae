namespace Brinewake.Game.Tests.Rewards;

/// <summary>The way from a first victory back to the harbour, with results, a chest's progress, tasks and a new level.</summary>
public class CelebrationTests
{
    [Test]
    public void Whoever_clicks_all_celebrations_away_gets_the_same_and_comes_home_sooner()
    {
        var (patient, hasty) = (ComeHome(isHasty: false), ComeHome(isHasty: true));
        Assert.That(hasty.Player, Is.EqualTo(patient.Player));
        Assert.That(hasty.Seconds, Is.LessThan(patient.Seconds / 2));
    }

    /// <param name="isHasty">Clicks into the middle in every frame. Otherwise the player only collects his rewards.</param>
    /// <returns>What the player has in the end, and the seconds of game time until then.</returns>
    static (string Player, double Seconds) ComeHome(bool isHasty)
    {
        using var game = new PlayedGame();
        game.Start(seed: 5);
        game.AwaitHome();
        game.Fight();
        var from = game.World.RealTime;
        game.Until(() =>
        {
            if (isHasty) game.Press(game.Middle);
            if (game.CanPress("nextStepButtonContainer")) game.Press("nextStepButtonContainer");
            return game.Scene == "LobbyScene" && game.CanPress("battleButton") && UserProfile.Instance.level == 2
                && !UserProfile.isPlayerLevelUp && UserProfile.DeferredRecourcesReward.IsEmpty;
        }, "the harbour");
        var seconds = game.World.RealTime - from;
        var (here, stored) = (UserProfile.Instance, ServerDataConverter.ConvertUserProfile(game.Stored.profile));
        Assert.That(ProfileState.Differences(here, stored), Is.Empty);
        var parts = string.Join(", ", here.itemFragments.fragments.Values.Order());
        return ($"{here.softCash} coins, {here.hardCash} gems, {here.experience} experience, parts {parts}", seconds);
    }
}
