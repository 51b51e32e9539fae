/*
 * Lets the player inspect one item type and unlock it, upgrade it or choose its abilities. Init
 * takes the item from its argument and builds what does not depend on the player's progress;
 * Activate then calls UpdateInfo, which reads the unlock state and decides which buttons and boxes
 * are visible. For an owned item, SetupUpgradeInfo picks the next step and stores its row in
 * currentUpgrade, which ShowNumbers reads afterwards, so that order matters. ShowPayable is the
 * light refresh: it runs on DataChanged and after prices have been set.
 */
namespace Brinewake.Lobby.Items;

/// <summary>Details of one item type: parameters, fragments, recipe and upgrades.</summary>
public sealed partial class ItemUpgradeDialog : WindowDialog
{
    public sealed record Settings(AbstractEquipmentData itemData);

    /// <summary>
    /// Keyed by the level of the upgrade row that offers the pair. CreatePairs refills it on each
    /// Init.
    /// </summary>
    readonly Dictionary<int, ItemAbilityPair> abilityPairs = [];
    WaitingScreen waitingScreen = null!;
    AbstractEquipmentData itemData = null!;
    AbstractEquipment item = null!;
    ItemUpgradeInfo itemUpgradeData = null!;
    /// <summary>
    /// Holds either the row whose ability is still to be chosen or the row of the next level on
    /// offer. It is null if the item is at its highest level and no choice is open.
    /// </summary>
    ItemUpgradeTemplate? currentUpgrade;
    int maxUpgradeLevel;
    /// <summary>Whether the top panel was interactable before.</summary>
    bool topPanelStatus;

    public required LocalizationKey itemLevel, itemDescription, needLevelToUnlock, purposeText;
    public required Image itemIcon;
    public required ItemUIGrid grid;
    public required Rect purposeTag;
    public required Text itemName, fragmentsProgress;
    public required Bar fragmentsSlider;
    public required UnitStats stats;
    public required ChangedNumbers numbers;
    public required SceneObject lockObject, lockedBox, maxLevelBox, infoAnimationContainer, abilityPairsContainer,
        abilitySelectButton, selectAbilityWindow;
    public required Template<ItemAbilityPair> abilityPairPrefab;
    public required ButtonWithPrice upgradeButton, unlockButton;
    public required SpriteSwitcher upgradeButtonSW, unlockButtonSW;
    public required AbilityContainer firstAbilityPanel, secondAbilityPanel;
    public required UiAnimator upgradeUiAnimator, unlockUiAnimator;

    public string TemplateId => itemData.templateId;
    static ProfileData Profile => UserProfile.Instance;

    void Construct(WaitingScreen waitingScreen) => this.waitingScreen = waitingScreen;
    /// <summary>
    /// A data change only refreshes whether the prices can be paid. Levels, numbers and visible
    /// buttons stay as they are until UpdateInfo runs.
    /// </summary>
    protected override void OnCreated() => this.Listen(GlobalEvents.DataChanged, ShowPayable);

    public override void Init(object? obj, Action onInitComplete)
    {
        // Must be read before ConfigureTopPanel enables all the buttons, because Deactivate
        // restores this value.
        topPanelStatus = TopDataPanel.IsPanelInteractable;
        // The argument must be a Settings: null or another type throws here. TemplateId reads
        // itemData, so this assignment comes before all lookups below.
        itemData = ((Settings)obj!).itemData;
        itemUpgradeData = Profile.GetItemUpgradeInfo(TemplateId);
        item = ItemFactory.CreateItem(itemData, itemUpgradeData);
        maxUpgradeLevel = ItemUpgradeTemplateList.GetMaxLevelForItem(TemplateId);
        upgradeButton.Init(Upgrade, TemplateId, "item_upgrade");
        unlockButton.Init(RequestUnlock, TemplateId, "item_unlock");
        abilitySelectButton.Active = selectAbilityWindow.Active = false;
        waitingScreen.Disable();
        ShowPicture();
        CreatePairs();
        base.Init(obj, onInitComplete);
    }

    public override void Activate()
    {
        base.Activate();
        UpdateInfo();
    }

    void ShowPicture()
    {
        var template = itemData.Template;
        itemName.Show(template.GetLocalizationNameKey());
        itemDescription.SetTextId(template.GetLocalizationDescriptionKey());
        // The icon arrives in a callback, perhaps after the dialog is gone or shows another item.
        // If it was opened for A and then for B, the late icon of A finds shown = A but TemplateId
        // = B and is dropped.
        var (shown, purpose) = (TemplateId, ItemPurposeHelper.GetItemPurpose(itemData));
        ResourcesManager.ItemsIconsFactory.GetIconAsync(template, sprite => { if (this.Exists() && shown == TemplateId) itemIcon.Sprite = sprite; });
        grid.Object.Active = itemData.Type != ItemType.Crew;
        grid.Init(itemData.shape);
        purposeText.SetTextId($"item_purpose_{purpose}".ToLowerInvariant());
        purposeTag.Paint = EquipmentItem.FootOf(purpose);
        ShowInfoPicture(template.model);
    }

    /// <summary>Only some items have one.</summary>
    void ShowInfoPicture(string model)
    {
        // Hidden first, so that an item without a sheet shows nothing and the picture of the
        // previous item does not stay while a new one loads.
        infoAnimationContainer.Active = false;
        if (ResourcesManager.InfoSpriteSheetFactory.Has(model)) ResourcesManager.InfoSpriteSheetFactory.GetOriginalAssetAsync(model, picture =>
        {
            if (!this.Exists() || itemData.Template.model != model) return;
            infoAnimationContainer.Active = true;
            infoAnimationContainer.DestroyChildren();
            picture.Copy(infoAnimationContainer);
        });
    }

    void CreatePairs()
    {
        // Init can run again for another item. Without clearing both, old copies would stay on
        // screen and SetupUpgradeInfo would call Unlock on pairs of the earlier item.
        abilityPairsContainer.DestroyChildren();
        abilityPairs.Clear();
        foreach (var row in ItemUpgradeTemplateList.GetAll(TemplateId).Where(row => row.HasAbilities))
        {
            var pair = abilityPairs[row.level] = abilityPairPrefab.Copy(abilityPairsContainer);
            // The pair gets the same item instance that SetupUpgradeInfo initialises again after a
            // change of level.
            pair.Init(item, row, RequestReroll);
        }
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.SetAllButtonsInteractable(true);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        TopDataPanel.SetAllButtonsInteractable(topPanelStatus);
    }

    /// <summary>"Back" first closes the choice of an ability.</summary>
    public override bool RequestDeactivation()
    {
        if (!selectAbilityWindow.Active) return true;
        HideSelectAbilityWindow();
        return false;
    }

    // ---- available actions

    void UpdateInfo()
    {
        itemLevel.SetTextId("label_level_full_param");
        // Three states count here: Locked shows lockedBox, ReadyToUnlock shows the unlock button,
        // and both show the lock and a grey icon. Unlocked leads to the upgrade part.
        var state = Utils.GetTemplateUnlockState(itemData.Template, Profile);
        var isOwned = state == ItemUnlockState.Unlocked;
        (lockObject.Active, itemIcon.Grey) = (!isOwned, isOwned ? 0 : 1);
        unlockButton.Object.Active = state == ItemUnlockState.ReadyToUnlock;
        lockedBox.Active = state == ItemUnlockState.Locked;
        needLevelToUnlock.Localize($"{itemData.Template.levelRequired}");
        // Switched off up front because SetupUpgradeInfo, which sets them, is skipped for an item
        // that is not owned. ShowNumbers also reads the state of the upgrade button.
        upgradeButton.Object.Active = abilitySelectButton.Active = maxLevelBox.Active = false;
        if (isOwned) SetupUpgradeInfo(withUpdateInfo: true);
        else ShowNumbers();
        if (state != ItemUnlockState.ReadyToUnlock) return;
        // UpdateInfo runs on each activation, so the old price is reset before the new one is
        // added.
        unlockButton.ResetData();
        unlockButton.AddCurrency(RewardItemType.Soft, itemData.costSoft);
        ShowPayable();
    }

    void ShowPayable()
    {
        unlockButtonSW.SetActive(unlockButton.IsEnoughCurrency());
        upgradeButtonSW.SetActive(upgradeButton.IsEnoughCurrency());
    }

    /// <summary>If an ability still has to be chosen for a level, this comes before the next upgrade.</summary>
    void SetupUpgradeInfo(bool withUpdateInfo)
    {
        // The item was created in Init, so it has to take over the current level and abilities
        // before ShowNumbers reads its parameters.
        item.Init(itemData, itemUpgradeData);
        foreach (var pair in abilityPairs.Values) pair.Unlock();
        // Finds the first row, in list order, whose level is reached but has no chosen ability. At
        // level 5 with ability rows for 3 and 5 and a choice stored only for 3, this is row 5.
        currentUpgrade = ItemUpgradeTemplateList.GetAll(TemplateId)
            .FirstOrDefault(row => row.HasAbilities && row.level <= itemUpgradeData.level && !itemUpgradeData.abilities.ContainsKey(row.level));
        abilitySelectButton.Active = currentUpgrade != null;
        var isComplete = itemUpgradeData.level >= maxUpgradeLevel;
        (upgradeButton.Object.Active, maxLevelBox.Active) = (currentUpgrade == null && !isComplete, currentUpgrade == null && isComplete);
        if (upgradeButton.Object.Active) OfferLevel(ItemUpgradeTemplateList.Get(TemplateId, itemUpgradeData.level + 1));
        if (withUpdateInfo) ShowNumbers();
    }

    void OfferLevel(ItemUpgradeTemplate next)
    {
        currentUpgrade = next;
        upgradeButton.ResetData();
        upgradeButton.AddCurrency(RewardItemType.Soft, next.costSoft);
        // Not shown on the button, since the fragment bar and its text already display this part
        // of the price.
        upgradeButton.AddCurrency(RewardItemType.Fragment, next.costFragment, show: false);
        ShowPayable();
    }

    void ShowNumbers()
    {
        itemLevel.Localize($"{itemUpgradeData.level}");
        // A second item one level higher, with the same abilities, so that the difference comes
        // from the level alone. At the highest level it is null and no gain is shown.
        var better = itemUpgradeData.level < maxUpgradeLevel
            ? ItemFactory.CreateItem(itemData, new() { level = itemUpgradeData.level + 1, abilities = itemUpgradeData.abilities }) : null;
        stats.Show(item, better);
        var isOwned = Utils.GetTemplateUnlockState(itemData.Template, Profile) == ItemUnlockState.Unlocked;
        // Passes 0 both at the highest level and while an ability is to be chosen. An active
        // upgrade button implies that OfferLevel has set currentUpgrade.
        UpdateFragmentsProgress(!isOwned ? -1 : upgradeButton.Object.Active ? currentUpgrade!.costFragment : 0);
    }

    /// <param name="amountForUpgrade">0 if no more are needed, -1 if the item is not owned.</param>
    void UpdateFragmentsProgress(int amountForUpgrade)
    {
        var held = Profile.itemFragments.GetCount(TemplateId);
        fragmentsProgress.Value = amountForUpgrade < 1 ? $"{held}" : $"{held} / {amountForUpgrade}";
        // With 30 fragments held: a price of 40 gives "30 / 40" and 0.75, a price of 20 gives 1.5
        // and the "bar.ready" paint, 0 gives a full bar and -1 an empty one, both with the plain
        // text "30".
        fragmentsSlider.Value = amountForUpgrade switch { 0 => 1, < 0 => 0, _ => (float)held / amountForUpgrade };
        fragmentsSlider.Rect.Paint = amountForUpgrade > 0 && held >= amountForUpgrade ? "bar.ready" : "bar";
    }
}
