/*
 * Checks the level, upgrade and rarity lookups of ships, captains, items and gear. Two tests feed
 * small rows of their own through TestTable, so their expected numbers follow from the rows beside
 * them. The others call CheckDataIsLoaded first and read the loaded game data, so a change to that
 * data can change their results. The static template lists are asked directly, and no screen is
 * opened.
 */
namespace Brinewake.Game.Tests.Levels;

/// <summary>Levels of ships, items, captains and players.</summary>
public class LevelTests : GameTest
{
    [Test]
    public void Ship_levels_are_sorted_and_add_up()
    {
        // The rows arrive in the order 3, 1, 2, so the checks below also show that the order of
        // reading does not matter.
        TestTable.Read<ShipUpgradeList>(
            """{"id":"3","template_id":"raft","level":3,"gear_points":3,"abilities_upgrade":{"glow":{"time":"2"}}}""",
            """{"id":"1","template_id":"raft","level":1}""",
            """{"id":"2","template_id":"raft","level":2,"gear_points":2,"abilities_upgrade":{"glow":{"time":"1"}},"parameters":[{"param":"health","value":"10%"}]}""");
        // Level 2 gives the 2 gear points of its own row, not the 3 of the highest row, and 2 of 3
        // levels is not fully upgraded.
        Assert.That((ShipUpgradeList.GetMaxLevel("raft"), ShipUpgradeList.GetMaxGearPoints("raft", 2), ShipUpgradeList.IsFullyUpgraded("raft", 2)),
            Is.EqualTo((3, 2, false)));
        // Row 1 has no entry for glow and adds nothing; rows 2 and 3 give "1" and "2" in the order
        // of their levels.
        Assert.That(ShipUpgradeList.GetAvailableUpgradesForAbility("glow", "raft", 3).Select(upgrade => upgrade["time"]),
            Is.EqualTo(new[] { "1", "2" }));
        Assert.That(ShipUpgradeList.Get("raft", 2)!.parameters.Single().mod.Get(), Is.EqualTo(0.1f));
        // A ship without rows has 1 as its highest level, so it is fully upgraded at 1, and Get
        // returns null instead of throwing.
        Assert.That((ShipUpgradeList.GetMaxLevel("tub"), ShipUpgradeList.IsFullyUpgraded("tub", 1), ShipUpgradeList.Get("tub", 1)),
            Is.EqualTo((1, true, (ShipUpgradeTemplate?)null)));
    }

    [Test]
    public void Captains_unlock_abilities_with_their_levels()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        var quill = CaptainTemplateList.Get("captain_quill");
        Assert.That((quill.MaximumUpgradeLevel, quill.UnlockMedalPrice(), quill.FullyUpgraded(8)), Is.EqualTo((8, 20, true)));
        Assert.That(CaptainUpgradeTemplateList.GetAbilitiesInfo(quill.id),
            Is.EqualTo(new[] { ("crew_cap_hurry_up", 1), ("crew_ap_point_blank", 4), ("captain_tidy_deck", 7) }));
        Assert.That((CaptainUpgradeTemplateList.IsCaptainFullyUpgraded("captain_default", 9), CaptainTemplateList.IsCaptainUnit("crew_captain_quill"),
            CaptainTemplateList.IsCaptainUnit("")), Is.EqualTo((false, true, false)));
    }

    /// <summary>A new level announces captains with their price, so the captains' window must not refuse them.</summary>
    [Test]
    public void Captains_announced_for_hire_can_be_hired()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Assert.That(CaptainTemplateList.Iterator.Where(captain => captain.specialView && RewardVisualData.TemplateIsAvailable(captain)), Is.Empty);
    }

    [Test]
    public void Items_have_a_row_for_every_level()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        // Range takes a start and a count, so the rows must run from level 2 to level 10 without a
        // gap; level 1 has no row.
        foreach (var item in ItemUpgradeTemplateList.GetItemWithUpgrades())
            Assert.That(ItemUpgradeTemplateList.GetAll(item).Select(row => row.level), Is.EqualTo(Enumerable.Range(2, 9)), item);
        // Unlike ShipUpgradeList.Get, this lookup throws when the row is missing, so callers need
        // HasUpgradesFor or the highest level first.
        Assert.That(() => ItemUpgradeTemplateList.Get("anchor", 2),
            Throws.Exception.With.Message.EqualTo("Не нашли шаблон улучшения на уровень 2 для предмета anchor"));
        Assert.That((ItemUpgradeTemplateList.GetMaxLevelForItem("anchor"), ItemUpgradeTemplateList.HasUpgradesFor("anchor")), Is.EqualTo((1, false)));
    }

    [Test]
    public void Hull_upgrades_cost_open_cells_and_carry_more()
    {
        TestTable.Set("money_modifier", "0.5");
        TestTable.Read<ShipTemplateList>("""{"id":"raft","cost_purchase_soft":25,"upgrade_cost":[10,15],"upgrade_max_weight_increase":[20],"max_weight":100,"slot_array":"e1s1|u1,1s1"}""");
        var raft = ShipTemplateList.Get("raft");
        // The modifier turns 25 into 12.5, which ends as 12, but leaves the upgrade cost of 15
        // alone. Upgrade 2 has no entry in the weight list and adds nothing: 100 + 20 = 120.
        Assert.That((raft.costPurchaseSoft, raft.GetUpgradeCost(2), raft.CalcMaxWeight([1, 2])), Is.EqualTo((12, 15, 120)));
        Assert.That((raft.CalcUsedGridLimits([]), raft.CalcUsedGridLimits([1])),
            Is.EqualTo(((new Vector2Int(0, 1), new Vector2Int(1, 1)), (new Vector2Int(0, 0), new Vector2Int(1, 1)))));
        Assert.That(() => raft.GetUpgradeCost(0), Throws.Exception.With.Message.EqualTo("Не существует улучшения 0 для корабля raft"));
    }

    [Test]
    public void Gear_knows_its_next_rarity()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        Assert.That(ShipGearList.GetNextRarityTemplate(ShipGearList.Get("gear_keel_epic"))?.id, Is.EqualTo("gear_keel_legendary"));
        Assert.That(ShipGearList.GetNextRarityTemplate(ShipGearList.Get("gear_keel_legendary")), Is.Null);
        // EqualTo compares element by element, so each cache must also keep the order of Iterator.
        Assert.That(ShipGearList.typeCache[GearType.Health], Is.EqualTo(ShipGearList.Iterator.Where(gear => gear.GearType == GearType.Health)));
        Assert.That(ShipGearList.rarityCache[GearRarity.Rare], Is.EqualTo(ShipGearList.Iterator.Where(gear => gear.rarity == GearRarity.Rare)));
    }
}
