namespace Brinewake.Game.Tests.Briefing;

public class LastRivalTests : FleetScreensTest
{
    protected override int FirstWins => 11;

    /// <summary>The reward contains two kinds of chests. The sea chest is shown elsewhere, at the end of the row of victories.</summary>
    [Test]
    public void He_promises_the_captains_chest_that_he_pays()
    {
        var screen = Open<BriefingScreen>(() => Lobby.OpenFindEnemy(), LobbyScreen.Briefing);
        var chests = screen.rewardPanel.Object.FindAll<RewardCard>().Where(card => card.rewardType == RewardItemType.LootBox);
        Assert.That(chests.Select(card => card.rewardAmount), Is.EqualTo(new[] { 1 }));
    }
}
