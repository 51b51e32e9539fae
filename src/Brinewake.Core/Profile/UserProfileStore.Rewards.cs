/*
 * Turns a granted Reward into changes of the profile and reports what was earned to analytics.
 * AddReward runs Add inside DataChange.Apply; Add drops what has expired, hands each part to its
 * own method and finally saves the local data. Counted amounts and event points are either applied
 * at once or collected in DeferredRecourcesReward, depending on withResourcesAnimation. Ships,
 * recipes, captains, fragments, boosters, amulets and gear are added immediately in both cases.
 */
namespace Brinewake.Core.Profile;

/// <summary>Adds granted rewards to the profile.</summary>
public sealed partial class UserProfileStore
{
    /// <param name="withResourcesAnimation">Keeps amounts in <see cref="DeferredRecourcesReward"/> until they have flown to their counters.</param>
    public void AddReward(Reward? reward, bool withResourcesAnimation)
    {
        // Without a reward or an installed profile nothing happens.
        if (reward != null && Instance != null) DataChange.Apply(() => Add(reward, withResourcesAnimation));
    }

    void Add(Reward reward, bool withResourcesAnimation)
    {
        var source = reward.source;
        // The season or the day may have ended while the reward was being shown.
        if (reward.Season is { } season && season != Instance.battlePass?.id) (reward.battlePass, reward.battlePassPoints) = (false, 0);
        // A reward that names no day keeps its points. Like the season check above, this changes
        // the reward object itself, so whoever holds it sees the reduced amounts too.
        if (reward.Day is { } day && day != Utils.GetCurrentDate().Date) reward.dailyTaskPoints = 0;
        AddShips(reward.ships);
        AddRecipes(reward.craftDataTemplates);
        AddCaptains(reward.captains);
        Give(RewardItemType.SkirmishRating);
        AddFragments(reward.itemFragments, source);
        Give(RewardItemType.Soft);
        Give(RewardItemType.Hard);
        Give(RewardItemType.BattlePassPoints);
        Give(RewardItemType.DailyTaskPoints);
        if (reward.battlePass) UnlockBattlePass();
        Give(RewardItemType.CaptainMedals);
        Give(RewardItemType.Experience);
        AddBoosters(reward.boosters, source);
        AddAmulets(reward.amulets, source);
        Give(RewardItemType.ArmadaRating);
        AddEventPoints(reward.shortEventPoints, withResourcesAnimation);
        AddShipGear(reward.shipGear, source);
        // Added to what earlier rewards left here, so several rewards in a row add up.
        levelUpReward += reward.levelUpReward;
        SaveLocalData();

        // A zero amount causes neither a report nor an event. The report comes before Modify
        // because SendEarned adds the amount to the present balance; in the reverse order it would
        // be counted twice.
        void Give(RewardItemType kind)
        {
            var amount = reward[kind];
            if (amount == 0) return;
            SendEarned(kind, source, amount);
            if (withResourcesAnimation) DeferredRecourcesReward[kind] += amount;
            else Modify(kind, amount, true);
        }
    }

    /// <summary>
    /// The balance is foretold, not read back, since a deferred amount has not arrived yet: 100
    /// held and 50 earned reports 150. Ratings are floored at zero, so 10 with -25 reports 0.
    /// </summary>
    void SendEarned(RewardItemType kind, Reward.Source source, int amount)
    {
        var balance = BalanceOf(kind).Held + amount;
        if (kind == RewardItemType.SkirmishRating) SendRatingChangeEvent("skirmish", amount, Math.Max(0, balance));
        else if (kind == RewardItemType.ArmadaRating) SendRatingChangeEvent("armada", amount, Math.Max(0, balance));
        else SendResourceEarnedEvent(kind, source, amount, balance);
    }

    void AddShips(ShipData[] ships)
    {
        // Returns early so that a reward without ships sends no events. In the loop below, each
        // template is checked just before it is unlocked, so two ships of one template add its id
        // only once.
        if (ships.Length == 0) return;
        foreach (var ship in ships)
            if (ShipCanBeUnlocked(ship.template)) UnlockShip(ship.templateId);
        Instance.ships.AddRange(ships);
        // The shipyard lists ship ids, while unlockedShips lists template ids.
        Instance.shipyard = [.. Instance.shipyard, .. ships.Select(ship => ship.id)];
        GlobalEventManager.SendEvent(GlobalEvents.ShipsReceivedChanged);
        GlobalEventManager.SendEvent(GlobalEvents.RewardReceived);
    }

    /// <summary>
    /// Ships whose hard unlock cost is zero are left out, so receiving one adds nothing to
    /// unlockedShips.
    /// </summary>
    public bool ShipCanBeUnlocked(ShipTemplate shipTemplate) => shipTemplate.costUnlockHard != 0 && !IsShipUnlocked(shipTemplate.id);
    /// <summary>
    /// Appends without looking for a duplicate; AddShips asks ShipCanBeUnlocked first.
    /// </summary>
    public void UnlockShip(string shipId) => Instance.unlockedShips = [.. Instance.unlockedShips, shipId];

    /// <summary>
    /// Recipes are compared by the item they make, and one already known is kept as it is.
    /// </summary>
    void AddRecipes(CraftDataTemplate[] recipes)
    {
        foreach (var recipe in recipes)
            if (!Instance.craftDataTemplates.Exists(known => known.itemTemplateId == recipe.itemTemplateId)) Instance.craftDataTemplates.Add(recipe);
    }

    /// <summary>
    /// A captain who is already unlocked is skipped, and nothing is given in his place.
    /// </summary>
    public void AddCaptains(CaptainData[] captains)
    {
        foreach (var captain in captains)
            if (!Instance.IsCaptainUnlocked(captain.templateId)) Instance.captains = [.. Instance.captains, captain];
    }

    void AddFragments(Dictionary<string, int> fragments, Reward.Source source)
    {
        foreach (var (id, count) in fragments)
            SendResourceEarnedEvent(RewardItemType.SpecificFragment, source, count, Instance.itemFragments.GetCount(id), id);
        AddItemFragments(fragments);
    }

    void UnlockBattlePass()
    {
        Instance.battlePass?.UnlockPremium();
        GlobalEventManager.SendEvent(GlobalEvents.BattlePassUnlocked);
    }

    void AddEventPoints(Dictionary<string, int>? eventPoints, bool withResourcesAnimation)
    {
        // A reward without event points has null here, which counts as empty.
        foreach (var (id, points) in eventPoints ?? [])
        {
            // An event without a record counts from zero. The total is worked out before the
            // points are added, for the same reason as in SendEarned.
            SendRatingChangeEvent("short_event", points, Math.Max(0, points + (GetShortEventData(id)?.points ?? 0)));
            if (withResourcesAnimation) DeferredRecourcesReward.AddShortEventPoints(id, points);
            else AddShortEventsPoints(id, points, true);
        }
    }

    public void AddBoosters(IEnumerable<BoosterData> boosters, Reward.Source source)
    {
        foreach (var booster in boosters)
        {
            var held = Instance.GetBooster(booster.templateId);
            // A new booster starts with a count of 0 and then goes through the same Add as one
            // already held, so the count is not added twice.
            if (held == null) Instance.boosters = [.. Instance.boosters, held = new BoosterData(booster.templateId, 0)];
            held.Add(booster.count);
            SendResourceEarnedEvent(RewardItemType.Booster, source, booster.count, held.count, booster.templateId);
        }
        // Sent once after the whole list, even if the list is empty.
        LobbyEventManager.SendEvent(LobbyEvents.BoostersObtained);
    }

    public void AddAmulets(IEnumerable<AmuletData> amulets, Reward.Source source)
    {
        foreach (var amulet in amulets)
        {
            // Added first, so that the count read for the report is the new total.
            Instance.amuletsStorage.AddAmulet(amulet.id, amulet.count);
            SendResourceEarnedEvent(RewardItemType.Amulet, source, amulet.count,
                Instance.amuletsStorage.GetAmuletCountInStorage(amulet.id), amulet.id);
        }
    }

    public void AddShipGear(IEnumerable<ShipGearData> gear, Reward.Source source)
    {
        foreach (var piece in gear)
        {
            Instance.shipGear.Add(piece);
            // Each piece is an item of its own, so the report says 1 earned and counts the pieces
            // of the same template for the total: the third one reports 3.
            SendResourceEarnedEvent(RewardItemType.Gear, source, 1,
                Instance.shipGear.Count(held => held.templateId == piece.templateId), piece.templateId);
            LobbyEventManager.SendEvent(LobbyEvents.NewShipGear);
        }
    }
}
