/*
 * Rolls rewards from a small fixed table and checks what RewardSimulator puts into the
 * ServerReward. Roll looks up the rows of a tag and generates for the given profile or a new
 * record, so a test sets level or held fragments on a profile first. Outcomes that depend on
 * chance are checked over many rolls, the others on a single one. The last test turns to
 * ItemsGenerator, which picks ships and equipment by filters.
 */
namespace Brinewake.Game.Tests.Rewards;

public class RewardTests : ProfileTest
{
    /// <summary>
    /// The chances of the three alternatives under one_of add up to 100, and p1 under the same tag
    /// stands outside the group, so it comes with every roll. The ids and counts are repeated in
    /// the expected results below and must change together with them.
    /// </summary>
    protected override (string File, string Rows)[] Tables =>
    [
        ("RewardTemplateList", """
            {"id": "a1", "tag": "one_of", "type": "soft", "count": "1", "drop_chance": "10", "alternate": "1"},
            {"id": "a2", "tag": "one_of", "type": "soft", "count": "10", "drop_chance": "30", "alternate": "1"},
            {"id": "a3", "tag": "one_of", "type": "soft", "count": "100", "drop_chance": "60", "alternate": "1"},
            {"id": "p1", "tag": "one_of", "type": "hard", "count": "7"},
            {"id": "n1", "tag": "never", "type": "hard", "count": "7", "drop_chance": "0"},
            {"id": "l1", "tag": "by_level", "type": "soft", "count": "10", "level_bonus": "3", "level_bonus_step": "5"},
            {"id": "l2", "tag": "by_level", "type": "hard", "count": "10", "level_bonus": "50%", "level_bonus_step": "5"},
            {"id": "f1", "tag": "fragments", "type": "specific_fragment", "value": "gun", "count": "5"},
            {"id": "s1", "tag": "ships", "type": "ship", "count": "2"},
            {"id": "s2", "tag": "ships", "type": "captain", "value": "captain_ann", "count": "2"},
            {"id": "s3", "tag": "ships", "type": "bp_points", "count": "2"},
            {"id": "b1", "tag": "box", "type": "lootbox", "value": "chest", "count": "2"},
            {"id": "g1", "tag": "lost", "type": "captain", "value": "nobody"},
            {"id": "r1", "tag": "booster", "type": "random_booster", "count": "1"}
            """),
        ("LootBoxTemplateList", """{"id": "chest", "rarity": "common", "name": "", "icon": "", "reward": "one_of"}"""),
        ("BoosterTemplateList", """
            {"id": "glass", "name": "", "icon": "", "level_required": "1", "type": "spyglass", "parameters": "", "sorting_order": "1"},
            {"id": "fog", "name": "", "icon": "", "level_required": "2", "type": "battle_fog", "parameters": "", "sorting_order": "2"},
            {"id": "rain", "name": "", "icon": "", "level_required": "3", "type": "battle_rain", "parameters": "", "sorting_order": "3"}
            """),
    ];

    static ServerReward Roll(string tag, ServerProfileData? profile = null) =>
        RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(tag), profile ?? NewRecord());

    [Test]
    public void Exactly_one_alternative_is_given_by_its_chance()
    {
        var rolls = Enumerable.Range(0, 2000).Select(_ => Roll("one_of")).ToArray();
        Assert.That(rolls, Has.All.Matches<ServerReward>(reward => reward.hardCash == 7));
        // The amounts 1, 10 and 100 tell which alternative was drawn. Two drawn at once would give
        // a sum such as 11 and so a key that the next check rejects.
        var shares = rolls.CountBy(reward => reward.softCash).ToDictionary(share => share.Key, share => share.Value / 2000.0);
        Assert.That(shares.Keys, Is.EquivalentTo(new[] { 1, 10, 100 }));
        // With 2000 rolls the standard deviation of a share is at most about 0.011, so a tolerance
        // of 0.05 leaves more than four of them and a chance failure is very rare.
        Assert.That((shares[1], shares[10], shares[100]), Is.EqualTo((0.1, 0.3, 0.6)).Using<(double, double,
            double)>((a, b) => Math.Abs(a.Item1 - b.Item1) < 0.05 && Math.Abs(a.Item2 - b.Item2) < 0.05 && Math.Abs(a.Item3 - b.Item3) < 0.05));
        Assert.That(Roll("never").IsEmpty());
    }

    [TestCase(1, ExpectedResult = "10/10")]
    [TestCase(11, ExpectedResult = "16/20")]
    public string Levels_pay(int level)
    {
        var profile = NewRecord();
        profile.level = level;
        // Level 11 is ten levels above the first, which makes two steps of 5: 10 + 2 * 3 = 16 for
        // the fixed bonus and 10 + 2 * 5 = 20 for the 50%. Level 1 has no step and pays the plain
        // count.
        var reward = Roll("by_level", profile);
        return $"{reward.softCash}/{reward.hardCash}";
    }

    [TestCase(0, ExpectedResult = "5/0")]
    [TestCase(8, ExpectedResult = "2/6", Description = "2 of 5 are still needed")]
    [TestCase(12, ExpectedResult = "0/10", Description = "none of them")]
    public string Fragments_of_no_use_are_paid_out(int held)
    {
        Set(("gold_for_item_fragment", "2"));
        var profile = NewRecord();
        profile.itemFragmentsData.Add("gun", held);
        // The gun has use for ten fragments in all. Holding 8, the player keeps 2 of the 5 and is
        // paid for the other 3 at 2 each, which makes 6. Holding 12, he is paid for all 5.
        var reward = Roll("fragments", profile);
        return $"{reward.itemFragments!.GetValueOrDefault("gun")}/{reward.softCash}";
    }

    [TestCase(1, ExpectedResult = "fog")]
    [TestCase(2, ExpectedResult = "fog")]
    [TestCase(3, ExpectedResult = "fog rain")]
    public string A_random_booster_has_an_effect(int level)
    {
        var profile = NewRecord();
        profile.level = level;
        // Fifty rolls make it practically certain that each possible booster turns up. The
        // spyglass must not appear at any level, and fog comes even at level 1, although its row
        // asks for level 2.
        return string.Join(' ', Enumerable.Range(0, 50).Select(_ => Roll("booster", profile).boosters!.Single().templateId).Distinct().Order());
    }

    [Test]
    public void Ships_come_one_by_one_and_a_captain_once()
    {
        var reward = Roll("ships");
        // A count of 2 gives two separate ships but a single captain, and the pass points of the
        // third row come to nothing.
        Assert.That((reward.ships!.Length, reward.captains!.Length, reward.battlePassPoints), Is.EqualTo((2, 1, 0)));
        Assert.That(Roll("lost").IsEmpty());
    }

    [Test]
    public void Loot_boxes_are_shown_apart()
    {
        var boxes = new List<ServerAditionalReward>();
        // Boxes go into the list that is passed in, one entry for each, and leave the returned
        // reward empty. Each entry has its contents rolled already; the 7 is the part of one_of
        // that does not depend on chance.
        var reward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag("box"), NewRecord(), rewardWithAnimation: boxes);
        Assert.That((reward.IsEmpty(), boxes.Count, boxes[0].lootboxTemplateid, boxes[0].reward!.hardCash), Is.EqualTo((true, 2, "chest", 7)));
    }

    [TestCase("CREW", ExpectedResult = "")]
    [TestCase("weapon", ExpectedResult = "gun")]
    [TestCase("", ExpectedResult = "gun")]
    public string Fragments_of_a_kind(string kinds) => string.Join(' ', RewardSimulator.GetAvailableFragments(NewRecord(), kinds));

    /// <summary>
    /// No ship can be both brig and raft. The generator then gives up the filter added last and
    /// still honours the first, so the order of the two AddShipFilter calls decides the result.
    /// </summary>
    [Test]
    public void The_generator_drops_its_last_wish_first()
    {
        var generator = new ItemsGenerator(5);
        Assert.That(() => generator.CreateRandomShip(NewRecord(), false),
            Throws.InvalidOperationException.With.Message.EqualTo("Unable to create equipment: type=Ship, maxLevel=5"));
        generator.AddShipFilter(ship => ship.id == "brig");
        generator.AddShipFilter(ship => ship.id == "raft");
        Assert.That(generator.CreateRandomShip(NewRecord(), false).templateId, Is.EqualTo("brig"));
        Assert.That(generator.CreateEquipment(NewRecord(), "sailor", false).type, Is.EqualTo("crew"));
    }
}
