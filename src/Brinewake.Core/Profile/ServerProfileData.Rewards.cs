/*
 * Applies rewards to the profile and keeps its currencies, experience and level. AddReward passes
 * each part of a reward to a helper and also changes the reward object: recipes already owned are
 * dropped, event points are updated, and a level-up reward is attached and granted by a recursive
 * call. The caller can therefore show the object afterwards. Spending runs through Charge, which
 * checks the balance before it changes anything.
 */
namespace Brinewake.Core.Profile;

/// <summary>Rewards, currencies and levels. Those of an opponent do not count for the player's tasks.</summary>
public sealed partial class ServerProfileData
{
    const string NotEnoughCash = "Попытка снять больше денег чем есть в наличии";

    public void AddReward(ServerReward? reward) => AddReward(reward, []);

    public void AddReward(ServerReward? reward, RewardSourceTag[] rewardSourceTags)
    {
        if (reward == null) return;
        AddShips(reward.ships);
        // The filter itself adds each recipe, and ToArray makes it run here and only once. What
        // remains is the recipes that were new, so the unlock events below skip the others.
        reward.craftDataTemplates = reward.craftDataTemplates?.Where(unlock => AddCraftTemplate(unlock.ToCraftTemplate())).ToArray();
        // Experience goes first because the level-up rewards are generated from this list and from
        // the profile at its new level.
        var levels = AddExperience(reward.experience);
        AddAmounts(reward);
        AddShortEventPoints(reward);
        AddLevelUpReward(reward, levels);
        // Without a level gained this is normally null and the call returns at once. Experience
        // inside a level-up reward can raise the level further, which the recursive call handles
        // in the same way.
        AddReward(reward.levelUpReward, [RewardSourceTag.LevelUp]);
        // The known level is set only when the record is created: reaching 5 and 6 with no record
        // gives 4. Later gains merge their rewards into that record.
        if (levels.Count > 0 && !isEnemy) (unseenLevels ??= new() { knownLevel = levels[0] - 1 }).reward.Merge(reward.levelUpReward);
        if (!isEnemy) SendRewardEvents(reward, rewardSourceTags);
        AddFragments(reward.itemFragments);
        AddCaptains(reward.captains);
        AddBoosters(reward.boosters);
        AddAmulets(reward.amulets);
        AddShipGear(reward.shipGear);
    }

    /// <summary>Each gets a place in the shipyard. Whether the player sails her is decided when he has seen her.</summary>
    void AddShips(ServerShipData[]? acquired)
    {
        // Placing a ship makes her the active one, so the previous choice is remembered here and
        // restored after the loop.
        var sailing = activeShip;
        foreach (var ship in acquired ?? [])
        {
            SetShipInEmptySlot(ship);
            if (!isEnemy) ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.AcquireItem, ship);
            // A ship whose type has an unlock price is marked as unlocked once owned, so the
            // player need not pay to unlock it.
            if (ShipTemplateList.Get(ship.templateId!) is { } template && ShipCanBeUnlocked(template)) UnlockShip(template.id);
        }
        activeShip = sailing;
    }

    /// <summary>Returns the levels reached.</summary>
    List<int> AddExperience(int amount)
    {
        var reached = new List<int>();
        // At the last level the gain is dropped and experience stays as it is.
        if (amount <= 0 || GetExperienceToNextLevel() == -1) return reached;
        experience += amount;
        // Experience counts from the start of the current level. With 90 held, 50 gained and 100
        // needed, the level rises by one and 40 remain, which are tested against the next level.
        // At the last level -1 fails the pattern and ends the loop.
        while (GetExperienceToNextLevel() is >= 0 and var needed && experience >= needed)
        {
            reached.Add(++level);
            experience -= needed;
            if (!isEnemy) ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.LevelUp);
        }
        return reached;
    }

    void AddAmounts(ServerReward reward)
    {
        // Negative amounts are treated as 0, so a reward cannot take currency away; only the
        // armada rating below may go down.
        softCash += Math.Max(0, reward.softCash);
        hardCash += Math.Max(0, reward.hardCash);
        // Without a battle pass its points are dropped. A pass already purchased stays so,
        // whatever the reward says.
        if (battlePass != null)
        {
            battlePass.points += Math.Max(0, reward.battlePassPoints);
            battlePass.purchased |= reward.battlePass;
        }
        captainMedals += Math.Max(0, reward.captainMedals);
        dailyTaskPoints += Math.Max(0, reward.dailyTaskPoints);
        if (reward.armadaRating != 0) armada.ModifyRating(reward.armadaRating);
    }

    /// <summary>Afterwards the reward contains only the points that the event actually accepted.</summary>
    void AddShortEventPoints(ServerReward reward)
    {
        // The keys are copied so that the loop does not run over the dictionary it writes to.
        foreach (var id in reward.shortEventPoints?.Keys.ToArray() ?? [])
            if (GetServerShortEventPlayerData(id) is { } data) reward.shortEventPoints![id] = data.AddPoints(reward.shortEventPoints[id]);
    }

    void AddLevelUpReward(ServerReward reward, List<int> levels)
    {
        // Each round hands the reward built so far to the generator, so several levels end in a
        // single level-up reward.
        foreach (var reached in levels)
            reward.levelUpReward = RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(LevelTemplateList.Instance.GetRewardId(reached)), this,
                reward.levelUpReward);
        if (levels.Count > 0 && !isEnemy) ServerEventsManager.SendCommonEvent(CommonEvent.ActionType.ShipyardSlotUnlocked);
    }

    static void SendRewardEvents(ServerReward reward, RewardSourceTag[] tags)
    {
        if (reward.softCash > 0 || reward.hardCash > 0)
            ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.AcquireCurrency, tags, reward.softCash, reward.hardCash);
        foreach (var unlock in reward.craftDataTemplates ?? [])
            ServerEventsManager.SendItemsEvent(ItemsEvent.ActionType.UnlockItem, Utils.GetTemplateById(unlock.itemId!));
        if (reward.experience > 0) ServerEventsManager.SendGetExperienceEvent(reward.experience, tags);
        if (reward.battlePassPoints > 0) ServerEventsManager.SendBattlePassEvent(reward.battlePassPoints);
    }

    public void AddFragments(Dictionary<string, int>? fragments)
    {
        foreach (var (id, count) in fragments ?? []) itemFragmentsData.Add(id, count);
    }

    public void AddCaptains(ServerCaptainData[]? acquired)
    {
        foreach (var captain in acquired ?? []) AddCaptain(captain);
    }

    public void AddBoosters(ServerBoosterData[]? acquired)
    {
        foreach (var booster in acquired ?? []) AddBooster(booster);
    }

    public void AddAmulets(ServerAmuletData[]? acquired)
    {
        foreach (var amulet in acquired ?? []) amuletsStorage.AddAmulet(amulet.id!, amulet.count);
    }

    /// <summary>
    /// Gear is appended without a check for duplicates; null adds nothing.
    /// </summary>
    public void AddShipGear(ServerShipGearData[]? acquired) => shipGear = [.. shipGear, .. acquired ?? []];

    /// <summary>The player's balance of a currency.</summary>
    public ref int BalanceOf(RewardItemType currency)
    {
        // Returns a reference to the field itself. A caller must keep it in a ref variable to
        // change the balance; a plain variable gets a copy.
        switch (currency)
        {
            case RewardItemType.Soft: return ref softCash;
            case RewardItemType.Hard: return ref hardCash;
            case RewardItemType.CaptainMedals: return ref captainMedals;
            default: throw new ArgumentException($"Nothing is paid with {currency}");
        }
    }

    public void ChargeSoftCash(int amount) => Charge(RewardItemType.Soft, amount);
    public void ChargeHardCash(int amount) => Charge(RewardItemType.Hard, amount);

    public void Charge(RewardItemType currency, int amount)
    {
        ref var balance = ref BalanceOf(currency);
        // Checked before the subtraction, so a failed charge changes nothing and sends no event.
        // Spending the exact balance is allowed and leaves 0.
        if (balance < amount) throw new InvalidOperationException(NotEnoughCash);
        balance -= amount;
        // The event has amounts for soft and hard cash only, so a charge in captain medals reports
        // 0 for both.
        if (!isEnemy)
            ServerEventsManager.SendCurrencyEvent(CurrencyEvent.ActionType.SpentCurrency, currency == RewardItemType.Soft ? amount : 0,
                currency == RewardItemType.Hard ? amount : 0);
    }

    /// <summary>Raises the event even for an opponent's rating.</summary>
    public void ModifySkirmishRaiting(int value)
    {
        // The rating stops at 0: 10 with a change of -25 gives 0, while the event carries the -25
        // as passed.
        skirmishRating = Math.Max(0, skirmishRating + value);
        ServerEventsManager.SendChangeRatingEvent(value);
    }

    /// <summary>-1 at the last level.</summary>
    public int GetExperienceToNextLevel() => level < LevelTemplateList.Instance.GetMaxLevel() ? ExperienceOf(level) : -1;

    public int GetExperienceToLevel(int targetLevel)
    {
        // A level already reached needs nothing more.
        if (level >= targetLevel) return 0;
        var last = Math.Min(targetLevel, LevelTemplateList.Instance.GetMaxLevel());
        // Adds the cost of each level from the current one up to the one before the target, less
        // what is held: from level 3 to 5 with costs of 100 and 150 and 40 held, 210 remain. A
        // target past the last level is cut to it.
        return Enumerable.Range(level, Math.Max(0, last - level)).Sum(ExperienceOf) - experience;
    }

    /// <summary>
    /// Each level below the last needs a template named by its number, such as "level3"; a missing
    /// one ends in a null reference.
    /// </summary>
    static int ExperienceOf(int level) => LevelTemplateList.Get("level" + level)!.xpToNextLevel;
}
