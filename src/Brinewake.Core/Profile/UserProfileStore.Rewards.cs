namespace Brinewake.Core.Profile;

/// <summary>Taking what was granted into the profile.</summary>
public sealed partial class UserProfileStore
{
    /// <param name="withResourcesAnimation">Amounts wait in <see cref="DeferredRecourcesReward"/> until they have flown to the counters.</param>
    public void AddReward(Reward? reward, bool withResourcesAnimation)
    {
        if (reward == null || Instance == null) return;
        var (source, later) = (reward.source, DeferredRecourcesReward);
        AddShips(reward.ships);
        AddRecipes(reward.craftDataTemplates);
        AddCaptains(reward.captains);
        Rate("skirmish", reward.skirmishRating, Instance.skirmishRating, ref later.skirmishRating, ModifySkirmishRating);
        AddFragments(reward.itemFragments, source);
        Earn(RewardItemType.Soft, reward.softCash, Instance.softCash, ref later.softCash, ModifySoftCash);
        Earn(RewardItemType.Hard, reward.hardCash, Instance.hardCash, ref later.hardCash, ModifyHardCash);
        Earn(RewardItemType.BattlePassPoints, reward.battlePassPoints, Instance.battlePass?.points ?? 0, ref later.battlePassPoints, ModifyBattlePassPoints);
        Earn(RewardItemType.DailyTaskPoints, reward.dailyTaskPoints, Instance.dailyTaskPoints, ref later.dailyTaskPoints, ModifyDailyTaskPoints);
        if (reward.battlePass) UnlockBattlePass();
        Earn(RewardItemType.CaptainMedals, Math.Max(0, reward.captainMedals), Instance.captainMedals, ref later.captainMedals, ModifyCaptainMedals);
        Earn(RewardItemType.Experience, Math.Max(0, reward.experience), Instance.experience, ref later.experience, ModifyExperience);
        AddBoosters(reward.boosters, source);
        AddAmulets(reward.amulets, source);
        Rate("armada", reward.armadaRating, Instance.armada.rating, ref later.armadaRating, ModifyArmadaRating);
        AddEventPoints(reward.shortEventPoints, withResourcesAnimation);
        AddShipGear(reward.shipGear, source);
        levelUpReward += reward.levelUpReward;
        SaveLocalData();

        void Earn(RewardItemType type, int amount, int held, ref int deferred, Action<int, bool> modify)
        {
            if (amount == 0) return;
            SendResourceEarnedEvent(type, source, amount, held + amount);
            Give(amount, ref deferred, modify);
        }

        void Rate(string type, int amount, int held, ref int deferred, Action<int, bool> modify)
        {
            if (amount == 0) return;
            SendRatingChangeEvent(type, amount, Math.Max(0, held + amount));
            Give(amount, ref deferred, modify);
        }

        void Give(int amount, ref int deferred, Action<int, bool> modify)
        {
            if (withResourcesAnimation) deferred += amount;
            else modify(amount, true);
        }
    }

    void AddShips(ShipData[] ships)
    {
        if (ships.Length == 0) return;
        foreach (var ship in ships)
            if (ShipCanBeUnlocked(ship.template)) UnlockShip(ship.templateId);
        Instance.ships.AddRange(ships);
        GlobalEventManager.SendEvent(GlobalEvents.ShipsReceivedChanged);
        GlobalEventManager.SendEvent(GlobalEvents.RewardReceived);
    }

    public bool ShipCanBeUnlocked(ShipTemplate shipTemplate) => shipTemplate.costUnlockHard != 0 && !IsShipUnlocked(shipTemplate.id);
    public void UnlockShip(string shipId) => Instance.unlockedShips = [.. Instance.unlockedShips, shipId];

    void AddRecipes(CraftDataTemplate[] recipes)
    {
        foreach (var recipe in recipes)
            if (!Instance.craftDataTemplates.Exists(known => known.itemTemplateId == recipe.itemTemplateId)) Instance.craftDataTemplates.Add(recipe);
    }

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
        foreach (var (id, points) in eventPoints ?? [])
        {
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
            if (held == null) Instance.boosters = [.. Instance.boosters, held = new BoosterData(booster.templateId, 0)];
            held.Add(booster.count);
            SendResourceEarnedEvent(RewardItemType.Booster, source, booster.count, held.count, booster.templateId);
        }
        LobbyEventManager.SendEvent(LobbyEvents.BoostersObtained);
    }

    public void AddAmulets(IEnumerable<AmuletData> amulets, Reward.Source source)
    {
        foreach (var amulet in amulets)
        {
            Instance.amuletsStorage.AddAmulet(amulet.id, amulet.count);
            SendResourceEarnedEvent(RewardItemType.Amulet, source, amulet.count, Instance.amuletsStorage.GetAmuletCountInStorage(amulet.id), amulet.id);
        }
    }

    public void AddShipGear(IEnumerable<ShipGearData> gear, Reward.Source source)
    {
        foreach (var piece in gear)
        {
            Instance.shipGear.Add(piece);
            SendResourceEarnedEvent(RewardItemType.Gear, source, 1, Instance.shipGear.Count(held => held.templateId == piece.templateId), piece.templateId);
        }
    }
}
