namespace Brinewake.Game.Tests.Server;

public class StoredMomentsTests : OperationTest
{
    protected override (string File, string Rows)[] Tables =>
    [
        ("MissionBaseConditionTemplateList", """{"id": "daily_login", "type": "common"}"""),
        ("AchievementTemplateList", """{"id": "days", "parent": "", "base": "daily_login", "base_arg": "9", "category": "battles", "reward": "level_reward", "target_screen": "none", "target_dialog": ""}"""),
    ];

    [Test]
    public void DaysAreCountedAgainAfterTheClockWasAhead()
    {
        var today = Utils.GetCurrentTime();
        Utils.UpdateTimeDiff(today + 300 * Utils.SECONDS_IN_DAY);
        LogIn();
        for (var day = 0; day < 3; day++)
        {
            Utils.UpdateTimeDiff(today + day * Utils.SECONDS_IN_DAY);
            Rules.InitProfile(ServerDataConverter.Serialize(Document));
        }
        Assert.That(Document.achievements!.Single().Value, Is.EqualTo(3));
    }

    [Test]
    public void ArmadaEnemiesLeaveInTimeExceptTheWrittenOnes()
    {
        var now = Utils.GetCurrentTime();
        LogIn(player =>
        {
            var fleet = ArmadaUtils.CovertLocalProfileToServerMMData(ServerDataConverter.ConvertUserProfile(player)!, "rival");
            player.armada.enemies = [new() { data = fleet, endTime = now + 300 * Utils.SECONDS_IN_DAY }, new() { data = fleet, endTime = long.MaxValue }];
        });
        Assert.That(Player.armada.enemies.ConvertAll(enemy => enemy.endTime < now + Utils.SECONDS_IN_DAY), Is.EqualTo(new[] { true, false }));
    }
}
