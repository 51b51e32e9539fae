/*
 * Checks how mission conditions turn game events and stored progress into a count and a done flag.
 * The nested Task plays the mission: it creates a condition by id, seeds its value from earlier
 * progress if the condition allows that, and then adds to it with each event that matches. Tests
 * log in first, create their tasks, cause events through requests or ServerEventsManager, and read
 * State, such as "1 True".
 */
using Brinewake.Server.Rules.Missions.Conditions;

namespace Brinewake.Game.Tests.Server;

public class TaskConditionTests : OperationTest
{
    /// <summary>
    /// Rows c0 to c2 tie waypoints 0 to 2 to enemy0 to enemy2, so a player at waypoint 1 stands at
    /// enemy1 and has enemy0 behind.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("CampaignTemplateList", string.Join(",", Enumerable.Range(0, 3).Select(place =>
            $$"""{"id": "c{{place}}", "map": "0", "region": "0", "waypoint": "{{place}}", "type": "enemy", "name": "enemy{{place}}", "reward_point_lootbox_icon": "", "equipment_template_id": "", "reward": ""}"""))),
    ];

    /// <summary>A task as it hears of events.</summary>
    sealed class Task : AbstractMission
    {
        readonly BaseCondition goal;
        readonly Condition[] filters;

        public Task(string id, int target, params Condition[] filters)
        {
            (goal, this.filters) = (NamedClasses<BaseCondition>.Create(id)!, filters);
            goal.Setup(this, target);
            // Must follow Setup and come before the subscription: earlier progress is the base
            // that later events add to.
            if (goal.CanStartWithSomeProgress) Value = goal.GetProgressForMission(filters);
            ServerEventsManager.onEvent += happened =>
            {
                // A condition that sets its value drops the old one: with 3 counted and an
                // increment of 2 it gives 2, otherwise 5.
                if (happened.Type == goal.Type && goal.IsMet(happened)) Value = (goal.SetValueInsteadOfIncrement ? 0 : Value) + goal.GetIncrementValue(happened, filters);
            };
        }

        public string State => $"{Value} {goal.CheckForDone(Value, filters)}";
    }

    [Test]
    public void TasksCountWhatOperationsDo()
    {
        LogIn(player =>
        {
            (player.hardCash, player.captains) = (100, [ServerSimulator.CreateCaptain("captain_ann", 1), ServerSimulator.CreateCaptain("captain_bob", 1)]);
            player.itemFragmentsData.fragments = new() { ["gun"] = 10, ["captain_ann"] = 20 };
            player.itemUpgrades["gun"] = new();
        });
        var (ships, items, captains) = (new Task("upgrade_ships_to_max", 1), new Task("upgrade_items_to_max", 1), new Task("upgrade_captains_to_max", 2));
        Assert.That((ships.State, items.State, captains.State), Is.EqualTo(("0 False", "0 False", "0 False")), "a captain who learns nothing never counts");
        foreach (var request in new AbstractRequest[] { new UpgradeShipRequest("sloop", 1), new ItemUpgradeRequest("gun", 2, true), new UpgradeCaptainRequest("captain_ann") })
            Assert.That(Rules.ProcessRequest(request).Result.error, Is.Null);
        // The sloop needs the second upgrade below to reach her maximum, and Ann is only one of
        // the two captains asked for.
        Assert.That((ships.State, items.State, captains.State), Is.EqualTo(("0 False", "1 True", "1 False")));
        _ = Rules.ProcessRequest(new UpgradeShipRequest("sloop", 2)).Result;
        Assert.That((ships.State, new Task("upgrade_ships_to_max", 1).State), Is.EqualTo(("1 True", "1 True")), "a new task counts what was done before");
    }

    [TestCase("win_battle", ExpectedResult = "2 True")]
    [TestCase("use_amulet", ExpectedResult = "1 False")]
    [TestCase("use_booster", ExpectedResult = "0 False")]
    public string TasksCountBattles(string id)
    {
        LogIn();
        var task = new Task(id, 2);
        // Two victories in three battles reach the target of 2; the single amulet below stays
        // short of it.
        foreach (var isVictory in new[] { true, false, true }) ServerEventsManager.SendBattleEvent(isVictory, new(), ServerBattleType.Skirmish);
        ServerEventsManager.SendUseAmuletEvent("");
        return task.State;
    }

    [TestCase("enemy0", ExpectedResult = "1 True")]
    [TestCase("enemy1", ExpectedResult = "0 False", Description = "the player stands there")]
    [TestCase("nobody", ExpectedResult = "0 False")]
    public string AnEnemyPassedLongAgoCounts(string enemy)
    {
        LogIn(player => player.campaignData = new() { waypoint = 1 });
        var filter = new CampaignEnemy();
        filter.Setup(null!, ServerEventType.Battle, enemy);
        return new Task("win_campaign_battle", 1, filter).State;
    }

    [Test]
    public void AConditionForNoKnownEventSaysSo()
    {
        // The filter is set up for campaign events but given a battle event; it must answer false
        // and leave exactly one error, not throw.
        var condition = new CampaignEnemy();
        condition.Setup(null!, ServerEventType.Campaign, "");
        Assert.That(condition.IsMet((ServerEvent)new BattleEvent()), Is.False);
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(1));
    }
}
