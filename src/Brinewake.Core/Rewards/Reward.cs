namespace Brinewake.Core.Rewards;

/// <summary>Everything that a player is granted at once.</summary>
public sealed class Reward(params Amounts[] parts) : Amounts(parts)
{
    public ShipData[] ships = [];
    /// <summary>Recipes of items that can now be made.</summary>
    public CraftDataTemplate[] craftDataTemplates = [];
    /// <summary>Points by event id.</summary>
    public Dictionary<string, int>? shortEventPoints;
    /// <summary>Fragments by the id of the item, captain or ship.</summary>
    public Dictionary<string, int> itemFragments = [];
    public Source source;
    public CaptainData[] captains = [];
    /// <summary>The premium battle pass.</summary>
    public bool battlePass;
    /// <summary>The season in which it was granted, and for which its battle pass and points count. Null for the current one.</summary>
    public string? Season { get; set; }
    /// <summary>The day on which it was granted, and for which its task points count. Null for the current one.</summary>
    public DateTime? Day { get; set; }
    public BoosterData[] boosters = [];
    public AmuletData[] amulets = [];
    /// <summary>The reward for a level reached through this reward.</summary>
    public Reward? levelUpReward;
    public List<ShipGearData> shipGear = [];

    public enum Source
    {
        Unknown, Campaign, Skirmish, League, CheatPanel, Craft, DailyTask, Mission, Achievement, IAP, Shop, RateMe, BattlePass, AFKReward, Ads,
        LevelUp, Armada, DailyTaskMilestone, ScutiShop, ShortEvent, Raid, JoinSocial, Tapjoy, Fuse, Factions,
    }

    public static Reward? operator +(Reward? r1, Reward? r2)
    {
        if (r1 == null || r2 == null) return r1 ?? r2;
        return new Reward(r1, r2)
        {
            ships = [.. r1.ships, .. r2.ships],
            craftDataTemplates = [.. r1.craftDataTemplates, .. r2.craftDataTemplates],
            captains = [.. r1.captains, .. r2.captains],
            boosters = [.. r1.boosters, .. r2.boosters],
            amulets = [.. r1.amulets, .. r2.amulets],
            shipGear = [.. r1.shipGear, .. r2.shipGear],
            itemFragments = ConcatItemFragments(r1.itemFragments, r2.itemFragments),
            shortEventPoints = r1.shortEventPoints == null && r2.shortEventPoints == null
                ? null : ConcatItemFragments(r1.shortEventPoints ?? [], r2.shortEventPoints ?? []),
            levelUpReward = r1.levelUpReward + r2.levelUpReward,
            battlePass = r1.battlePass || r2.battlePass,
            source = r1.source,
            Season = r1.Season,
            Day = r1.Day,
        };
    }

    public static Dictionary<string, int> ConcatItemFragments(Dictionary<string, int> f1, Dictionary<string, int> f2)
    {
        var sum = new Dictionary<string, int>(f1);
        foreach (var (id, count) in f2) sum[id] = sum.GetValueOrDefault(id) + count;
        return sum;
    }

    /// <summary>Must count exactly as the rules service does.</summary>
    public int CalcRewardItemsCount() =>
        Total + ships.Length + itemFragments.Values.Sum() + craftDataTemplates.Length + captains.Length + boosters.Sum(booster => booster.count)
            + amulets.Sum(amulet => amulet.count) + shipGear.Count;

    public bool ThereAreRewards() => ThereAreRewardsWithoutShips() || ships.Length > 0 || captains.Length > 0 || battlePass;

    /// <summary>Points for daily tasks alone do not count as a reward.</summary>
    public bool ThereAreRewardsWithoutShips() =>
        Kinds.Any(kind => kind != RewardItemType.DailyTaskPoints && Has(kind)) || craftDataTemplates.Length > 0 || itemFragments.Count > 0
        || boosters.Length > 0 || amulets.Length > 0 || shipGear.Count > 0 || shortEventPoints is { Count: > 0 };

    public bool HasNonResourceItems() =>
        ships.Length > 0 || craftDataTemplates.Length > 0 || captains.Length > 0 || boosters.Length > 0 || amulets.Length > 0 || shipGear.Count > 0
        || itemFragments.Count > 0;

    public bool OnlyBattlePass() => battlePass;
    public bool IsRewardsDialogNeeded() => !battlePass && ThereAreRewards();
}
