/*
 * Checks the operations that the rules service performs on its own records: rewards, levels,
 * charges, ships, amulets and counters. A test takes a fresh record or builds a small data object,
 * sets the table parameters it depends on, calls one or more operations and compares the fields
 * left behind. Where the order of notifications matters, Listen is called first and turns what
 * ServerEventsManager raises into short texts. The expected numbers rest on the fresh record,
 * which starts at level 1 with 50 soft and 20 hard cash.
 */
namespace Brinewake.Game.Tests.Profile;

public class ProfileOperationTests : ProfileTest
{
    readonly List<string> events = [];

    /// <summary>
    /// Call it before the operation under test, since earlier events are not recorded. Each call
    /// adds a further handler, so a second call within a test would write every event twice.
    /// </summary>
    void Listen()
    {
        events.Clear();
        ServerEventsManager.onEvent += happened => events.Add(happened switch
        {
            CommonEvent common => common.action.ToString(),
            ItemsEvent items => items.action.ToString(),
            CurrencyEvent currency => $"{currency.action} {string.Join(',', currency.rewardSourceTags)} {currency.softCount}/{currency.hardCount}",
            RatingChangedEvent rating => $"Rating {rating.Rating}",
            _ => happened.Type.ToString(),
        });
    }

    /// <summary>
    /// A new object for each call, because AddReward writes into the reward it is given, for
    /// example its levelUpReward.
    /// </summary>
    static ServerReward BigReward() => new()
    {
        experience = 350,
        softCash = 7,
        battlePassPoints = 3,
        captains = [new() { templateId = "captain_ann", upgradeLevel = 1 }],
        ships = [new() { id = "2", templateId = "brig" }],
        itemFragments = new() { ["gun"] = 4 },
    };

    [Test]
    public void A_return_across_two_levels_tells_the_tasks_in_order()
    {
        Listen();
        var (record, reward) = (NewRecord(), BigReward());
        record.AddReward(reward, [RewardSourceTag.Mission]);
        Assert.Multiple(() =>
        {
            // The order is part of the check. Two levels give two LevelUp events, but their pay
            // arrives as one currency event tagged LevelUp, ahead of the mission's own 7 coins.
            Assert.That(events, Is.EqualTo(new[]
            {
                "AcquireItem", "LevelUp", "LevelUp", "ShipyardSlotUnlocked", "AcquireCurrency LevelUp 0/10", "AcquireCurrency Mission 7/0",
                "Experience", "BattlePass", "UnlockCaptain",
            }));
            // Level 1 takes 100 experience and level 2 takes 200, so 350 leaves 50 at level 3.
            // Hard cash is the initial 20 plus 10 for the levels.
            Assert.That((record.level, record.experience, record.hardCash), Is.EqualTo((3, 50, 30)));
            Assert.That(reward.levelUpReward!.hardCash, Is.EqualTo(10));
            Assert.That(record.unlockedShips, Is.EqualTo(new[] { "brig" }));
        });
    }

    /// <summary>After an update that needs less experience for some levels, a player can already have enough for several.</summary>
    [Test]
    public void Stored_experience_brings_each_level_with_its_reward()
    {
        var record = NewRecord();
        // Together with the 1 point added below this makes 311, which pays for 100 and 200 and
        // leaves 11 at level 3. The known level stays 1, the level before the reward.
        record.experience = 310;
        record.AddReward(new() { experience = 1 });
        Assert.That((record.level, record.experience, record.hardCash, record.unseenLevels?.knownLevel), Is.EqualTo((3, 11, 30, 1)));
    }

    [Test]
    public void An_opponent_moves_no_task_but_the_rating()
    {
        Listen();
        var enemy = NewRecord();
        // The flag has to be set before the operations, as it is what silences the reward and the
        // charge. The rating change is still announced.
        enemy.isEnemy = true;
        enemy.AddReward(BigReward());
        enemy.ChargeSoftCash(5);
        enemy.ModifySkirmishRaiting(-30);
        Assert.That(events, Is.EqualTo(new[] { "Rating -30" }));
    }

    [Test]
    public void Spending_more_than_there_is_changes_nothing()
    {
        Listen();
        var record = NewRecord();
        // Both charges ask for one more than the record holds, 50 and 20, and must throw before
        // anything is taken.
        Assert.That(() => record.ChargeSoftCash(51), Throws.InvalidOperationException);
        Assert.That(() => record.ChargeHardCash(21), Throws.InvalidOperationException);
        // The first purchase succeeds, costs 10 hard cash and raises the two events counted below.
        // Its repetition must add no event and take no cash.
        record.BuyShipUpgrade("sloop", 1);
        Assert.That(() => record.BuyShipUpgrade("sloop", 1),
            Throws.InvalidOperationException.With.Message.EqualTo("Upgrade 1 for ship sloop already bought."));
        Assert.That((record.softCash, record.hardCash, events.Count), Is.EqualTo((50, 10, 2)));
    }

    [Test]
    public void A_known_recipe_is_no_reward()
    {
        var record = NewRecord();
        record.AddCraftTemplate(new() { itemId = "gun" });
        // AddReward edits this array itself: the known "gun" is taken out, so whoever shows the
        // reward afterwards sees just the new recipe.
        var reward = new ServerReward { craftDataTemplates = [new() { itemId = "gun" }, new() { itemId = "long_gun" }] };
        record.AddReward(reward);
        Assert.That(reward.craftDataTemplates.Select(unlock => unlock.itemId), Is.EqualTo(new[] { "long_gun" }));
        Assert.That(record.craftDataTemplates, Has.Length.EqualTo(2));
    }

    [Test]
    public void Only_the_last_skirmishes_are_remembered()
    {
        Set(("stored_skirmish_result_limit", "2"));
        var record = NewRecord();
        // With a limit of 2 the oldest result, the victory, drops out and the two defeats remain
        // as -1 each.
        foreach (var isVictory in new[] { true, false, false }) record.SaveSkirmishResult(isVictory);
        Assert.That(record.skirmishBattlesResult, Is.EqualTo(new[] { -1, -1 }));
    }

    [TestCase(0, ExpectedResult = 3, Description = "an empty place counts")]
    [TestCase(1, ExpectedResult = 2, Description = "with a ship on trial it does not, and neither does that ship")]
    public int Places_bought(int trials)
    {
        var record = NewRecord();
        record.emptyShipSlots = 1;
        // Without a trial the two places and the one in emptyShipSlots make 3. With ship "9" on
        // trial, the null place and the place of "9" are left out, so ship "1" and the spare slot
        // make 2.
        record.shipyard = trials == 0 ? ["1", null] : ["1", null, "9"];
        if (trials > 0) record.limitedShipyard.AddSlot("9", 3, "offer");
        return record.GetPurchasedSlotsCount();
    }

    [Test]
    public void Merged_rewards_add_up()
    {
        var reward = new ServerReward { softCash = 3, itemFragments = new() { ["gun"] = 1 }, shortEventPoints = new() { ["a"] = 2 } };
        // Covers a key on both sides (1 + 2), a key found just in the other reward, points found
        // just in this one, and a ships array that starts as null.
        reward.Merge(new ServerReward { softCash = 4, itemFragments = new() { ["gun"] = 2, ["sailor"] = 1 }, battlePass = true, ships = [new()] });
        Assert.That((reward.softCash, reward.itemFragments["gun"], reward.itemFragments["sailor"], reward.shortEventPoints["a"], reward.battlePass,
            reward.ships!.Length), Is.EqualTo((7, 3, 1, 2, true, 1)));
        // A reward that holds nothing but a levelUpReward counts as empty.
        Assert.That(new ServerReward { levelUpReward = new() }.IsEmpty() && !reward.IsEmpty());
    }

    [Test]
    public void Scaling_up_pays_for_fragments_of_no_use()
    {
        Set(("gold_for_item_fragment", "2"));
        var reward = new ServerReward { softCash = 3, itemFragments = new() { ["gun"] = 6 } };
        // Coins become 3 * 3 = 9, and the two surplus fragments add 2 * 2 = 4, which makes 13. Of
        // the 18 fragments 16 stay.
        reward.Scale(NewRecord(), 3);
        // All upgrades of the gun cost 10 fragments, so 2 of the 12 additional ones are replaced by coins.
        Assert.That((reward.softCash, reward.itemFragments["gun"]), Is.EqualTo((13, 16)));
        // Fractions are dropped: 13 * 0.05 is 0.65 and 16 * 0.05 is 0.8, so both become 0, and the
        // fragment's entry disappears instead of staying with a zero.
        reward.Scale(NewRecord(), 0.05f);
        Assert.That((reward.softCash, reward.itemFragments.Count), Is.EqualTo((0, 0)));
    }

    [Test]
    public void A_repaired_raid_ship_has_one_sailor_in_a_place()
    {
        // Three things share one cell. Repair drops the second sailor but keeps the gun, as two
        // different items in a cell are allowed, and it clears the damage list.
        var ship = new ServerRaidShipData
        {
            healthRatio = 0.4f,
            damage = [new()],
            equipment = [new() { itemTemplateId = "sailor", slotX = 2, slotY = 3 }, new() { itemTemplateId = "sailor", slotX = 2, slotY = 3 },
                new() { itemTemplateId = "gun", slotX = 2, slotY = 3 }],
        };
        Assert.That(ship.IsDestroyed(), "no sailor lives");
        ship.Repair();
        Assert.That((ship.equipment.Count, ship.damage.Count, ship.IsDestroyed()), Is.EqualTo((2, 0, false)));
    }

    [Test]
    public void An_amulet_is_taken_once_for_a_ship()
    {
        var storage = new ServerAmuletStorageData();
        storage.AddAmulet("luck", 2);
        // Applying takes one of the two from the storage. The refused second call must leave the
        // count at 1, or the return to 2 further down would not hold.
        storage.ApplyAmuletOnShip("1", "luck", ServerAmuletStorageType.Default);
        Assert.That(() => storage.ApplyAmuletOnShip("1", "luck", ServerAmuletStorageType.Default), Throws.InvalidOperationException);
        Assert.That(storage.GetAmuletData("luck")!.count, Is.EqualTo(1));
        storage.MoveAllEquippedAmuletsToStorage();
        Assert.That(storage.GetAmuletData("luck")!.count, Is.EqualTo(2));
        storage.ApplyAmuletOnShip("1", "luck", ServerAmuletStorageType.Raid);
        storage.RemoveAllShipAmulets("1", ServerAmuletStorageType.Raid);
        Assert.That(storage.GetAmuletData("luck")!.count, Is.EqualTo(1), "a battle uses them up");
    }

    [Test]
    public void Four_ads_in_one_period_count_one_two_none_and_one()
    {
        Set(("streak_save_ads_view_limit", "3"));
        var ads = new ServerAdsData();
        // The sequence is lazy: the counter moves when the assertion enumerates it. With a limit
        // of 3 the third view sets the counter back to 0, and the fourth begins again at 1.
        var counts = Enumerable.Range(0, 4).Select(_ =>
        {
            ads.IncreaseSkirmishStreakAdsUsed();
            return ads.skirmishStreakAdsUsed;
        });
        Assert.That(counts, Is.EqualTo(new[] { 1, 2, 0, 1 }));
    }
}
