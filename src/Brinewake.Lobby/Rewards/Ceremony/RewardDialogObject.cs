/*
 * Keeps the order and the cards of a presentation that runs in passes of eight steps. Init resets
 * the state, prepares the first step with content and loads the animations it needs.
 * PrepareNextStep skips empty steps, and PrepareCards creates hidden cards for ShowCards to
 * reveal. Pass, Current and SequenceFinished all derive from currentStep, which Init resets and
 * Advance raises.
 */
namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>
/// Presents a reward, with one step for each kind of thing, then each chest that came with it in the same way. The last click grants everything.
/// </summary>
public sealed partial class RewardDialogObject : AbstractAdditionalDialogObject
{
    public enum StepType { Ship, Captain, Equipment, BattlePass, Consumable }

    /// <summary>
    /// The order within each pass. The steps marked true find content only in the first pass of a
    /// level-up, because IsForSale is false elsewhere.
    /// </summary>
    [Shared("never changes")]
    static readonly (StepType Type, bool IsForSale)[] sequence =
    [
        (StepType.BattlePass, false), (StepType.Ship, false), (StepType.Captain, false), (StepType.Equipment, false),
        (StepType.Ship, true), (StepType.Captain, true), (StepType.Equipment, true), (StepType.Consumable, false),
    ];

    readonly List<AbstractSimpleRewardCard> cards = [];
    /// <summary>
    /// Grows over all steps, while cards holds just the current one. Init starts it with the
    /// fragments shown before this reward.
    /// </summary>
    readonly List<RewardItemData> shownRewards = [];
    MissionsNotifier? missionsNotifier;
    QuickRewardHandler? quickRewardHandler;
    /// <summary>
    /// lootboxRewardData holds the chest of the current pass. Advance sets it on entering that
    /// pass, so it must not be read in pass 0.
    /// </summary>
    RewardVisualData rewardData = null!, lootboxRewardData = null!;
    LootboxAnimationObject? lootboxAnimation;
    LevelupAnimationObject? levelupAnimation;
    bool isShown, isGiven, isForSale, needToShowLootboxAnimation, isLootboxAnimationLoaded, isLevelupAnimationLoaded;
    /// <summary>
    /// Counts on across passes. With eight steps, 11 means pass 1 and index 3, the Equipment that
    /// the first chest gives.
    /// </summary>
    int currentStep;

    public required SceneObject nextStepButtonContainer, itemsCardsContainer, additionalAnimationsContainer, headerObject, headerPlate;
    public required LocalizationKey closeButtonText, headerLabel, subheaderLabel;
    public required Scroll itemsContainerSrollRect;
    public required SimpleRewardCardFabric cardsFabric;
    public SceneObject[] rewardDecorations = [];
    public AnimationService? activateAnimation;

    public StepType CurrentStep { get; private set; }
    public bool IsClaimed { get; private set; }
    /// <summary>0 for the reward itself, then one for each chest.</summary>
    int Pass => currentStep / sequence.Length;
    RewardVisualData Current => Pass == 0 ? rewardData : lootboxRewardData;
    /// <summary>
    /// With two chests, passes 0 to 2 are valid, so the sequence ends when currentStep reaches 24.
    /// </summary>
    public bool SequenceFinished => Pass > rewardData.LootboxesCount;
    public bool IsAnimationsLoaded => isLootboxAnimationLoaded && isLevelupAnimationLoaded;

    void Construct(MissionsNotifier? missionsNotifier, QuickRewardHandler? quickRewardHandler, AdsService? adsService) =>
        (this.missionsNotifier, this.quickRewardHandler, this.adsService) = (missionsNotifier, quickRewardHandler, adsService);

    /// <summary>
    /// Also prepares the object for another reward, so state from the last one is reset before
    /// PrepareNextStep creates cards and adds to shownRewards.
    /// </summary>
    public override void Init(object? obj, AbstractDialog parentDialog, Action<AbstractAdditionalDialogObject>? onInitComplete)
    {
        rewardData = (RewardVisualData)obj!;
        (isShown, IsClaimed, isGiven, isAdsRewardTaken, currentStep) = (false, false, false, false, 0);
        // A campaign chest opens before the reward itself. For the chests of later passes, Advance
        // sets the flag.
        needToShowLootboxAnimation = rewardData.ViewType == AdditionalViewType.CampaignChest;
        ClearCards();
        shownRewards.Clear();
        shownRewards.AddRange(new RewardSummary(rewardData.ShownBefore).items.Where(line => line.GetItemType == RewardItemType.SpecificFragment));
        nextStepButtonContainer.Active = hurryButton.Active = false;
        SetupHeader();
        PrepareNextStep();
        ShowDecorations(false);
        // The light of a chest in the reward before.
        if (lootboxAnimation.Exists()) lootboxAnimation.Object.Active = false;
        base.Init(obj, parentDialog, onInitComplete);
        // Presenting waits for the two flags that these calls set, at once if nothing has to be
        // loaded, otherwise when loading ends.
        LoadLootboxAnimation();
        LoadLevelupAnimation();
    }

    void ShowDecorations(bool value)
    {
        foreach (var decoration in rewardDecorations) decoration.Active = value;
    }

    void LoadLootboxAnimation()
    {
        // Counts as loaded if the reward has neither a campaign chest nor other chests.
        isLootboxAnimationLoaded = rewardData.ViewType != AdditionalViewType.CampaignChest && rewardData.LootboxesCount == 0;
        if (isLootboxAnimationLoaded) return;
        var part = rewardData.IsBattleReward ? AdditionalDialogObjectType.LootboxDecorBattle : AdditionalDialogObjectType.LootboxDecor;
        // Common is just a starting value, since RunNextStep calls Init again with the real kind
        // before each chest. ShowCards is passed as the action that follows the opening.
        parentDialog.LoadAdditionalDialogObject(new(part, additionalAnimationsContainer, LootboxType.Common,
            loaded => (lootboxAnimation, isLootboxAnimationLoaded) = ((LootboxAnimationObject)loaded, true), null, ShowCards));
    }

    void LoadLevelupAnimation()
    {
        isLevelupAnimationLoaded = !rewardData.IsLevelUp;
        // Presenting takes a non-null value as a level-up to announce, so one left from an earlier
        // reward must go.
        levelupAnimation = null;
        if (isLevelupAnimationLoaded) return;
        parentDialog.LoadAdditionalDialogObject(new(AdditionalDialogObjectType.LevelupDecor, additionalAnimationsContainer,
            $"{UserProfile.Instance.level}", loaded => (levelupAnimation, isLevelupAnimationLoaded) = ((LevelupAnimationObject)loaded, true),
            null, OnLevelupShown));
    }

    /// <summary>
    /// Hides the announcement before the first step, so that it does not stay over the chest or
    /// cards.
    /// </summary>
    void OnLevelupShown()
    {
        levelupAnimation!.Object.Active = false;
        RunNextStep();
    }

    // ---- choosing the next step

    void PrepareNextStep()
    {
        // Stops at the first step with content, or with SequenceFinished true if none is left.
        // Chests without content are passed over without an animation.
        for (; !SequenceFinished; Advance())
        {
            (CurrentStep, isForSale) = sequence[currentStep % sequence.Length];
            // CanRun filters by CurrentStep and isForSale, so both must be set before it is read.
            if (!CanRun) continue;
            PrepareCards();
            return;
        }
    }

    bool CanRun => CurrentStep == StepType.Consumable ? Current.OtherReward.ThereAreRewards() : NewItems.Any();

    /// <summary>
    /// Evaluated afresh at each use, so the result follows the current step and pass.
    /// </summary>
    IEnumerable<RewardItemData> NewItems =>
        Current.NewItemsRewardSummary.items.Where(line => StepOf(line) == CurrentStep && IsForSale(line) == isForSale);

    /// <summary>A new level also shows what the player can now buy, apart from what it gives.</summary>
    bool IsForSale(RewardItemData line) =>
        rewardData.IsLevelUp && Pass == 0 && StepOf(line) != StepType.BattlePass && !rewardData.IsGiven(line.GetItemID);

    void Advance()
    {
        // From 7 to 8 the remainder is 0 and pass 1 begins. Without chests the sequence is
        // finished there; otherwise the first chest, at index 0, becomes current.
        if (++currentStep % sequence.Length != 0 || SequenceFinished) return;
        needToShowLootboxAnimation = true;
        lootboxRewardData = new(rewardData.LootboxAdditionalData![Pass - 1].reward, null, AdditionalViewType.None);
    }

    // ---- cards

    void ClearCards()
    {
        // Also removes the advertisement button, which sits in the same container but not in the
        // list.
        foreach (var card in cards) card.Object.Destroy();
        cards.Clear();
        additionalAdsRewardButton?.Object.Destroy();
        additionalAdsRewardButton = null;
    }

    void PrepareCards()
    {
        ClearCards();
        // Stays off until ShowingCards has revealed the new cards, so a click cannot skip them.
        nextStepButtonContainer.Active = false;
        ShowPrices();
        if (CurrentStep == StepType.Consumable)
        {
            foreach (var line in Current.OtherRewardSummary.items) CreateCard(line, null);
            if (IsAdsRewardAvailable) CreateAdsButton();
            return;
        }
        // Only equipment cards open an info dialog, and only if the player has that function;
        // other cards get no click action.
        Action<string>? onClick = CurrentStep == StepType.Equipment && CanShowInfo ? ShowTemplateInfo : null;
        foreach (var line in NewItems) CreateCard(line, onClick);
    }

    /// <summary>
    /// Fragment counts as Equipment, but SpecificFragment falls through to Consumable with the
    /// other unlisted types.
    /// </summary>
    static StepType StepOf(RewardItemData line) => line.GetItemType switch
    {
        RewardItemType.Ship => StepType.Ship,
        RewardItemType.Captain => StepType.Captain,
        RewardItemType.Fragment or RewardItemType.Template => StepType.Equipment,
        RewardItemType.BattlePassPremium => StepType.BattlePass,
        _ => StepType.Consumable,
    };

    /// <summary>If a table lacks the entry, only its card is missing, and the player can still go on.</summary>
    void CreateCard(RewardItemData line, Action<string>? onClick)
    {
        try
        {
            var card = cardsFabric.CreateCard(line, itemsCardsContainer, onClick);
            // Cards are created for the whole step at once and stay inactive, because ShowingCards
            // takes an active card as already revealed.
            card.Object.Active = false;
            card.Hide();
            card.Interactable = false;
            // Reached only if everything above succeeded, so a failed line enters neither list.
            cards.Add(card);
            shownRewards.Add(line);
        }
        catch (Exception fault) when (fault is KeyNotFoundException or BadDataException or NullReferenceException or InvalidCastException)
        {
            World.Log.Error($"No card can show {line}: {fault.Message}");
        }
    }

    static bool CanShowInfo =>
        UserProfile.HasFunction(Functions.ItemsInfo)
        || TutorialController.DoesInstanceExist() && TutorialController.Instance.IsFunctionForced(Functions.ItemsInfo);

    public void ShowTemplateInfo(string templateId)
    {
        // Does nothing for an empty id or for a template that is not equipment, such as a ship.
        if (!CanShowInfo || templateId.Length == 0 || Utils.GetTemplateById(templateId) is not AbstractEquipmentTemplate item) return;
        DialogController.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(Utils.CreateEquipment(item))));
    }
}
