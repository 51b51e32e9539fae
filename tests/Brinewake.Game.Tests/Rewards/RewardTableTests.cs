/*
 * Checks how reward tables and Reward objects become the lines that a RewardSummary shows. Most
 * tests write a small table with Row, read it through TestTable and compare the resulting items;
 * others build a Reward directly. The reward table is static state that each Read replaces, so a
 * test has to read its rows before it makes a summary. LoadTables supplies the remaining game data
 * and a player of level 12, on which the level bonuses depend.
 */
namespace Brinewake.Game.Tests.Rewards;

public class RewardTableTests : GameTest
{
    [SetUp]
    public void LoadTables()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        UserProfile.Instance = new ProfileData { level = 12 };
    }

    int number;
    /// <summary>
    /// Each row gets its own id from the running number and carries both tags, t and u, so a lookup
    /// by either finds it. Further fields go in as raw JSON without a leading comma, which is added
    /// here.
    /// </summary>
    string Row(string type, string more = "") =>
        $$"""{"id":"r{{number++}}","tag":"t,u","type":"{{type}}"{{(more.Length > 0 ? "," + more : "")}}}""";
    static RewardSummary Preview(params string[] rows)
    {
        TestTable.Read<RewardTemplateList>(rows);
        return new RewardSummary("u");
    }

    [Test]
    public void A_preview_shows_what_is_sure_and_what_may_come()
    {
        // The first row has no chance given and is certain, so it makes the minimum of 100. The
        // second may add 50, which raises only the maximum, to 150. Both pay the same currency and
        // therefore share one line.
        var line = Preview(Row("soft", "\"count\":\"100\""), Row("soft", "\"count\":\"50\",\"drop_chance\":\"50\"")).items.Single();
        Assert.That((line.GetItemsCountToString(false, true), line.GetItemTitle()), Is.EqualTo(("+100 - 150", "coins")));
    }

    [Test]
    public void Each_kind_of_chest_is_shown_by_itself()
    {
        string Chest(string id) => Row("lootbox", $"\"value\":\"{id}\",\"count\":\"1\"");
        var chests = Preview(Chest("lootbox_gear"), Chest("lootbox_crate"), Chest("lootbox_gear")).items;
        // Lines are merged by chest id and not by type: the two gear chests add up to 2, though a
        // crate stands between them, and keep the place of the first.
        Assert.That(chests.Select(line => (line.GetItemID, line.GetItemCount())), Is.EqualTo(new[] { ("lootbox_gear", 2), ("lootbox_crate", 1) }));
    }

    /// <summary>A season's first step is reached without any flags.</summary>
    [TestCase(28, 6, ExpectedResult = 2)]
    [TestCase(29, 0, ExpectedResult = 0)]
    public int Points_that_no_longer_count_are_not_shown(int steps, int eventPoints)
    {
        TestTable.Read<BattlePassTemplateList>("""{"id": "spring", "points_per_milestone": 100, "milestones": 30, "start_date": "01.01", "end_date": "31.12"}""");
        var season = BattlePassTemplateList.First();
        // 28 steps are 2800 points, and both the pass points and the six event points are shown.
        // With 29 steps the pass points vanish, one step before the 30 milestones, because the
        // first needs no points. An amount of zero makes no line either.
        UserProfile.Instance.battlePass = new() { id = season.id, points = steps * season.pointsPerMilestone };
        return new RewardSummary(new Reward { battlePassPoints = 10, shortEventPoints = new() { ["fog"] = eventPoints } }).items.Count;
    }

    [Test]
    public void Alternatives_share_a_line()
    {
        var summary = Preview(Row("booster", "\"value\":\"booster_fog\",\"count\":\"2\",\"drop_chance\":\"70\",\"alternate\":\"1\""),
            Row("captain_medals", "\"count\":\"4\",\"drop_chance\":\"30\",\"alternate\":\"1\""));
        // Only one of the two can come, so the line runs from the smaller count to the larger, 2
        // to 4, instead of adding them up to 6. As the kinds differ, it names neither.
        var line = summary.items.Single();
        Assert.That((line.GetItemGroup, line.GetItemsCountToString(false, false), line.GetItemTitle()),
            Is.EqualTo((RewardItemGroup.ItemUnknown, "2 - 4", "surprise")));
    }

    /// <summary>
    /// The bonus is paid for each full step above level 1, and level 12 is 11 levels above it. A
    /// step of 5 fits twice: 10 + 2 * 10 = 30. A step of 11 fits once: 200 + 10% = 220, and 5 + 0.5
    /// = 5.5 is shown as 6.
    /// </summary>
    [TestCase("10", "10", 5, 30), TestCase("200", "10%", 11, 220), TestCase("5", "0.5", 11, 6)]
    public void Counts_grow_with_the_players_level(string count, string bonus, int step, int expected) =>
        Assert.That(Preview(Row("exp", $"\"count\":\"{count}\",\"level_bonus\":\"{bonus}\",\"level_bonus_step\":\"{step}\"")).items.Single()
            .GetItemCount(), Is.EqualTo(expected));

    [Test]
    public void A_beaten_ship_pays_its_own_reward()
    {
        TestTable.Read<RewardTemplateList>(Row("soft_ship"), Row("exp_ship"));
        // These types take their amounts from the ship that is passed in, as the rows hold no
        // count.
        Assert.That(new RewardSummary("t", "ship_sloop_puffin").items.Select(line => line.GetItemCount()), Is.EqualTo(new[] { 130, 32 }));
        Assert.That(RewardSummary.GetForShop("t"), Is.Empty);
        Assert.That(Game.TakeErrors(), Has.Count.EqualTo(2).And.All.Contains("Неизвестный тип награды"));
    }

    [Test]
    public void A_level_shows_what_it_unlocks()
    {
        string[] some = ["Carpenter", "Little Gull", "Mara Quill"];
        // Intersect keeps the order of the summary, so the three names must appear in this order,
        // while other unlocked things may stand between them.
        Assert.That(new RewardSummary("level_3", 3).items.Where(line => line.GetItemGroup == RewardItemGroup.ItemUnknown)
            .Select(line => line.GetItemName()).Intersect(some), Is.EqualTo(some));
    }

    [TestCase(2, ExpectedResult = 110), TestCase(9, ExpectedResult = 180)]
    public int A_level_pays_by_itself_and_not_by_the_one_the_player_has(int level)
    {
        // No step is given, so every level above the first adds 10: level 2 pays 110 and level 9
        // pays 180. The player's own level 12 would give 210 in both cases.
        TestTable.Read<RewardTemplateList>(Row("soft", "\"count\":\"100\",\"level_bonus\":\"10\""));
        return new RewardSummary("t", level).items[0].GetItemCount();
    }

    [Test]
    public void Rewards_add_up()
    {
        var one = new Reward
        {
            softCash = 5,
            itemFragments = { ["a"] = 1 },
            shortEventPoints = new() { ["fog"] = 2 },
            ships = [new ShipData("ship_sloop_wren")],
            source = Reward.Source.Shop,
        };
        var sum = (one + new Reward
        {
            softCash = 7,
            itemFragments = { ["a"] = 2, ["b"] = 3 },
            shortEventPoints = new() { ["fog"] = 3 },
            ships = [new ShipData("ship_sloop_wren")],
        })!;
        // Dictionaries are added key by key, so "a" becomes 1 + 2 = 3 and "b" is taken over. The
        // source comes from the left operand.
        Assert.That((sum.softCash, sum.itemFragments, sum.shortEventPoints, sum.source),
            Is.EqualTo((12, new Dictionary<string, int> { ["a"] = 3, ["b"] = 3 }, new Dictionary<string, int> { ["fog"] = 5 }, Reward.Source.Shop)));
        Assert.That(new RewardSummary(sum).items.Select(line => $"{line}"),
            Has.Some.EqualTo("{ id: ship_sloop_wren, type: Ship, group: Null, minCount: 2, maxCount: 2 }"));
        // A null operand yields the other one, and two rewards without event points do not create
        // an empty dictionary.
        Assert.That((one + null, (Reward?)null + one, (new Reward() + new Reward())!.shortEventPoints), Is.EqualTo((one, one, (object?)null)));
    }

    /// <summary>
    /// Task points alone do not count, whereas a loss of rating does, so the check must be for a
    /// value other than zero and not for a positive one.
    /// </summary>
    [TestCase(0, 5, false), TestCase(-5, 0, true), TestCase(0, 0, false)]
    public void Only_what_a_player_sees_counts_as_a_reward(int rating, int taskPoints, bool expected) =>
        Assert.That(new Reward { skirmishRating = rating, dailyTaskPoints = taskPoints }.ThereAreRewards(), Is.EqualTo(expected));

    [Test]
    public void Chances_of_alternatives_must_add_up()
    {
        // The chances make 110. Since both rows carry both tags, the same mistake is reported once
        // for t and once for u.
        TestTable.Read<RewardTemplateList>(Row("soft", "\"drop_chance\":\"60\",\"alternate\":\"1\""),
            Row("hard", "\"drop_chance\":\"50\",\"alternate\":\"1\"")).CheckAlternateRewards();
        Assert.That(Game.TakeErrors(), Is.EqualTo(new[]
        {
            "Chances for alternative rewards for reward tag t != 100 !",
            "Chances for alternative rewards for reward tag u != 100 !",
        }));
    }

    [Test]
    public void Only_money_is_scaled_by_the_money_modifier()
    {
        TestTable.Set("money_modifier", "1.5");
        TestTable.Read<RewardTemplateList>(Row("soft", "\"count\":\"10/20\""), Row("exp", "\"count\":\"10\""));
        Assert.That(RewardTemplateList.Iterator.Select(row => (row.count.valueFrom, row.count.valueTo)),
            Is.EqualTo(new[] { (15f, 30f), (10f, 10f) }));
        Assert.That(RewardTemplateList.HasRewardsWithTag("x"), Is.False);
        // Looking up an unknown tag returns an empty list but also registers the tag, so
        // HasRewardsWithTag changes from false to true. The tuple is evaluated from left to right,
        // which makes the order of the two calls matter.
        Assert.That((RewardTemplateList.GetByTag("x").Count, RewardTemplateList.HasRewardsWithTag("x")), Is.EqualTo((0, true)));
        TestTable.Read<RewardTemplateList>();
        Assert.That(RewardTemplateList.HasRewardsWithTag("x"), Is.False, "tables that are read anew know nothing of it");
    }
}
