/*
 * Logs in with a profile whose stored times lie far ahead, as if the device's clock had once been
 * wrong, and checks that the login brings them back into reach. The state goes through JSON as in
 * a real restart: it is written out, altered if need be, and given to InitProfile. Moments finds
 * the times by the names of their fields, so new fields that follow the naming are covered as
 * well.
 */
using Newtonsoft.Json.Linq;

namespace Brinewake.Game.Tests.Server;

public class StoredMomentsTests : OperationTest
{
    /// <summary>
    /// The achievement needs 9 days, more than the test reaches, so its count can be read before it
    /// is completed.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("MissionBaseConditionTemplateList", """{"id": "daily_login", "type": "common"}"""),
        ("AchievementTemplateList",
            """{"id": "days", "parent": "", "base": "daily_login", "base_arg": "9", "category": "battles", "reward": "level_reward", "target_screen": "none", "target_dialog": ""}"""),
        ("ShopSales", """
            {"id": "weekend", "type": "discount", "value": [],
             "trigger_groups": [{"id": "w", "triggers": ["current_day_name"], "triggers_value": ["Saturday;Sunday"]}]}
            """),
    ];

    /// <summary>This must hold for all times stored in the profile, including those of fields added later.</summary>
    [Test]
    public void Nobody_waits_for_years_after_the_clock_was_ahead()
    {
        var now = Utils.GetCurrentTime();
        // The sale and the repair below put an end_timestamp and a repair_time into the document,
        // which would otherwise be missing from the check.
        LogIn(player => player.AddSaleData("weekend", "w", now));
        Document.battleStake = new() { repairTimes = { ["1"] = now + 300 * Utils.SECONDS_IN_DAY } };
        var document = JObject.FromObject(Document);
        // Moments returns a finished array, so the document can be changed while the loop runs.
        foreach (var moment in Moments(document)) moment.Value = now + 300 * Utils.SECONDS_IN_DAY;
        Rules.InitProfile(document.ToString());
        var corrected = Moments(JObject.FromObject(Document)).ToArray();
        // Makes sure that the search found these fields at all, since the next check would also
        // pass on an empty list.
        Assert.That(corrected.Select(moment => moment.Path), Has.Some.EndsWith("repair_time").And.Some.EndsWith("end_timestamp"));
        // Three days is the longest wait allowed after the correction, for any of the times found.
        Assert.That(corrected.Where(moment => (long)moment.Value > now + 3 * Utils.SECONDS_IN_DAY).Select(moment => moment.Path), Is.Empty);
        Assert.That(Player.productsInfo.everydayProductsRefreshTime, Is.EqualTo(now + Utils.GetNextDayTimeLeft()), "new goods at midnight");
    }

    /// <summary>Except the profile's own time of change, which must never decrease, and the last login, which is the number of a day.</summary>
    static JProperty[] Moments(JObject document) =>
    [
        .. document.Descendants().OfType<JProperty>().Where(field => field.Value.Type == JTokenType.Integer
            && (field.Name.EndsWith("time", StringComparison.OrdinalIgnoreCase) || field.Name is "last_update" or "end_timestamp")
            && field.Name is not ("modifyTime" or "last_login_time")),
    ];

    [Test]
    public void Days_are_counted_again_after_the_clock_was_ahead()
    {
        var today = Utils.GetCurrentTime();
        Utils.UpdateTimeDiff(today + 300 * Utils.SECONDS_IN_DAY);
        // The last login is now stored as a day 300 days ahead, so the days that follow all lie
        // before it.
        LogIn();
        for (var day = 0; day < 3; day++)
        {
            Utils.UpdateTimeDiff(today + day * Utils.SECONDS_IN_DAY);
            // Each round starts from the document that the previous one left behind, and the three
            // days of the loop give the count of 3.
            Rules.InitProfile(ServerDataConverter.Serialize(Document));
        }
        Assert.That(Document.achievements!.Single().Value, Is.EqualTo(3));
    }

    [Test]
    public void Armada_enemies_leave_in_time_except_the_written_ones()
    {
        var now = Utils.GetCurrentTime();
        LogIn(player =>
        {
            var fleet = ArmadaUtils.CovertLocalProfileToServerMMData(ServerDataConverter.ConvertUserProfile(player)!, "rival");
            // An end 300 days ahead is brought within one day, while long.MaxValue marks an enemy
            // without an end and must stay. Both remain in the list.
            player.armada.enemies = [new() { data = fleet, endTime = now + 300 * Utils.SECONDS_IN_DAY },
                new() { data = fleet, endTime = long.MaxValue }];
        });
        Assert.That(Player.armada.enemies.ConvertAll(enemy => enemy.endTime < now + Utils.SECONDS_IN_DAY), Is.EqualTo(new[] { true, false }));
    }
}
