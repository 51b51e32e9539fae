namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>
/// A granted reward prepared for display: things new to the player are separated from the rest, and chests are listed on their own.
/// </summary>
public sealed class RewardVisualData
{
    public bool IsLevelUp { get; private set; }
    public Reward NewItemsReward { get; private set; } = new();
    public Reward OtherReward { get; private set; } = new();
    /// <summary>Everything that is granted at the end.</summary>
    public Reward AllRewards { get; private set; } = new();
    public RewardSummary NewItemsRewardSummary { get; private set; }
    public RewardSummary OtherRewardSummary { get; private set; }
    public AdditionalViewType ViewType { get; }
    public IReadOnlyList<RewardAdditionalData>? LootboxAdditionalData { get; }
    /// <summary>Whether the amounts fly to their counters only later.</summary>
    public bool IsRewardDeferred { get; set; }
    public bool IsBattleReward { get; set; }
    /// <summary>The player already has the reward and only sees it.</summary>
    public bool IsOwned { get; init; }
    /// <summary>What the player has just seen and gets together with this reward. The bars of parts go on from there.</summary>
    public Reward? ShownBefore { get; init; }
    public int LootboxesCount => LootboxAdditionalData?.Count ?? 0;

    public RewardVisualData() => (NewItemsRewardSummary, OtherRewardSummary) = (new(NewItemsReward), new(OtherReward));

    public RewardVisualData(Reward reward, List<RewardAdditionalData>? lootboxAdditionalData, AdditionalViewType additionalViewType)
    {
        LootboxAdditionalData = lootboxAdditionalData != null && GameParameters.mergeLootboxesInRewards
            ? Merge(lootboxAdditionalData) : lootboxAdditionalData;
        ViewType = additionalViewType;
        Split(reward);
        (NewItemsRewardSummary, OtherRewardSummary) = (new(NewItemsReward), new(OtherReward));
        AllRewards = reward;
        foreach (var lootbox in LootboxAdditionalData ?? [])
        {
            AllRewards = (AllRewards + lootbox.reward)!;
            if (AllRewards.source == Reward.Source.Unknown) AllRewards.source = lootbox.reward.source;
        }
    }

    static List<RewardAdditionalData> Merge(List<RewardAdditionalData> lootboxes) =>
        [.. lootboxes.GroupBy(lootbox => lootbox.lootboxTemplateId)
            .Select(same => new RewardAdditionalData(same.Select(lootbox => lootbox.reward).Aggregate((sum, next) => (sum + next)!), same.Key))];

    void Split(Reward reward)
    {
        var player = UserProfile.Instance;
        var captains = reward.captains.ToLookup(captain => player.IsCaptainUnlocked(captain.templateId));
        var recipes = reward.craftDataTemplates.ToLookup(recipe => !player.GetCraftDataTemplate(recipe.itemTemplateId).IsFake);
        NewItemsReward = new Reward
        {
            source = reward.source,
            battlePass = reward.battlePass,
            ships = reward.ships,
            captains = [.. captains[false]],
            craftDataTemplates = [.. recipes[false]],
        };
        OtherReward = (new Reward() + reward)!;
        (OtherReward.battlePass, OtherReward.source, OtherReward.ships) = (false, reward.source, []);
        (OtherReward.captains, OtherReward.craftDataTemplates) = ([.. captains[true]], [.. recipes[true]]);
    }

    /// <summary>False for things that are only shown as unlocked.</summary>
    public bool IsGiven(string id) =>
        AllRewards.ships.Any(ship => ship.templateId == id) || AllRewards.captains.Any(captain => captain.templateId == id)
        || AllRewards.craftDataTemplates.Any(recipe => recipe.itemTemplateId == id);

    public void AddToOtherReward(Reward reward)
    {
        OtherReward = (OtherReward + reward)!;
        OtherRewardSummary = new(OtherReward);
        AllRewards = (AllRewards + reward)!;
    }

    // ---- after a new level

    /// <summary>What the player's levels above this one have unlocked.</summary>
    public static NewEntities CollectNewEntities(int knownLevel)
    {
        var level = UserProfile.Instance.level;
        return new(
            [.. Unlocked(WeaponTemplateList.Iterator), .. Unlocked(CrewTemplateList.Iterator), .. Unlocked(UtilityEquipmentTemplateList.Iterator)],
            [.. Unlocked(ShipTemplateList.Iterator)], [.. Unlocked(CaptainTemplateList.Iterator)]);

        IEnumerable<string> Unlocked(IEnumerable<AbstractTemplate> templates) =>
            templates.Where(template => TemplateIsAvailable(template) && LevelCheck(template, knownLevel, level)).Select(template => template.id);
    }

    public static bool TemplateIsAvailable(AbstractTemplate template) =>
        template is not (AbstractEquipmentTemplate { isUnavailableForUser: true } or ShipTemplate { isUnavailableForUser: true }
            or CaptainTemplate { isUnavailableForUser: true });

    public static bool LevelCheck(AbstractTemplate template, int fromLevel, int currentLevel) =>
        fromLevel < template.levelRequired && template.levelRequired <= currentLevel;

    /// <summary>Adds what the level has unlocked to the new things. These are only shown; the player still has to buy or find them.</summary>
    public void SetupForLevelUp(NewEntities newEntities)
    {
        IsLevelUp = true;
        var (shown, captains, ships, recipes) = (NewItemsReward, NewItemsReward.captains, NewItemsReward.ships, NewItemsReward.craftDataTemplates);
        // The player may already have bought or won what the level would have opened.
        var (hired, owned) = (captains.Concat(UserProfile.Instance.captains), ships.Concat(UserProfile.Instance.ships));
        shown.captains =
            [.. captains, .. newEntities.captains.Except(hired.Select(captain => captain.templateId)).Select(id => new CaptainData(id, 0))];
        shown.ships = [.. ships, .. newEntities.ships.Except(owned.Select(ship => ship.templateId)).Select(id => new ShipData(id))];
        var known = recipes.Concat(UserProfile.Instance.craftDataTemplates).Select(recipe => recipe.itemTemplateId);
        shown.craftDataTemplates = [.. recipes, .. newEntities.items.Except(known).Select(id => new CraftDataTemplate(id))];
        NewItemsRewardSummary = new(shown);
        AllRewards = (shown + OtherReward)!;
        (AllRewards.captains, AllRewards.ships, AllRewards.craftDataTemplates) = (captains, ships, recipes);
        foreach (var lootbox in LootboxAdditionalData ?? []) AllRewards = (AllRewards + lootbox.reward)!;
    }
}
