/*
 * Fills a card from one reward entry: texts, marks for the kind of fragment, fragment counter,
 * picture and hint. The picture is either a sprite that arrives later through SetIcon or, for
 * gear, a nested card made at once; both ways end in CheckDone, which notifies the waiting
 * handlers. SetupFromLootboxTemplate is a second entrance for a chest that has no reward entry.
 * Most child elements are optional, and a template leaves out those it does not need.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>
/// One entry of a reward as a card with picture, count and name. Copy it from rewards/card (184x216, the name below) or rewards/card_small (132x156)
/// and call Setup(line, true).
/// </summary>
public class RewardCard : RewardCardBase
{
    bool iconLoaded;
    /// <summary>
    /// The nested gear card, owned by this one and replaced at each Setup that shows gear.
    /// </summary>
    RewardCardBase? specialObject;

    public required Image icon;
    public required Text value;
    public Image? unitIcon, captainIcon, smallValueIcon;
    public Text? title;
    public bool hidePlusOnValue, useTitleAsName, isResourcesBunch, showSmallValueIcon;
    /// <summary>Whether the player already has the parts that it shows.</summary>
    public bool isReceived;
    public RewardItemType[] smallIconIgnoreList = [];
    public Colour flatIconColour;
    /// <summary>Its background depends on the kind of reward.</summary>
    public Rect? typeBackground;
    public SceneObject? cardsIcon, cardsCaptainsIcon, cardsShipsIcon, checkerObject, iconContainer, container;
    public FragmentsCard? fragmentsCard;
    public FragmentsCardSlider? fragmentsCardSlider;
    public Group? canvasGroup;
    public RewardCardAnimation? debriefingAnimation;
    public RewardCardFabric? cardFabric;
    public AbstractPopupHintReciever? popupHintReceiver;

    public RewardItemType rewardType { get; set; }
    public int rewardAmount { get; set; }
    public RewardCardAnimation? Animation => debriefingAnimation;
    public override bool IsInited => iconLoaded;
    public Sprite? IconSprie => icon.Sprite;

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        base.Setup(data, showDepositCount);
        (rewardType, rewardAmount) = (data.GetItemType, data.GetMinItemsCount);
        UpdateTexts(data);
        // Needs rewardType, which is therefore set above; SetIcon reads it too when the sprite
        // arrives.
        ShowKind(data.GetItemID);
        // Fragments of ships get no counter here, nor do items without a next level.
        if (showDepositCount && rewardType == RewardItemType.SpecificFragment && !ShipTemplateList.Contains(data.GetItemID)
            && FragmentGoal.Of(data.GetItemID) is { } goal)
        {
            // Received fragments are already in the player's count, so they are taken off the
            // start: with 15 held and 5 of them from this reward, the counter runs from 10 to 15.
            Counter?.Init(rewardAmount, goal.Current - (isReceived ? rewardAmount : 0), goal.Maximum);
            // The plate may have been enabled before Init, when activating it does nothing, so it
            // is started here. A slider waits for ActivateFragments.
            fragmentsCard?.ActivatePanel();
        }
        if (smallValueIcon != null)
        {
            smallValueIcon.Object.Active = showSmallValueIcon && !smallIconIgnoreList.Contains(rewardType);
            smallValueIcon.Sprite = RewardItemSpritesData.GetItemSprite(rewardType);
        }
        ShowPicture(data);
        RewardHints.Show(popupHintReceiver, rewardType, data.GetItemID);
    }

    /// <summary>
    /// If both are assigned, the slider is used and the plate is never initialized.
    /// </summary>
    FragmentsCounter? Counter => (FragmentsCounter?)fragmentsCardSlider ?? fragmentsCard;

    public void UpdateTexts(RewardItemData data)
    {
        SetTitle(useTitleAsName ? data.GetItemName() : data.GetItemTitle());
        SetValue(TitleCase(data.GetItemsCountToString(needRealName: !useTitleAsName, needAddPlus: !hidePlusOnValue)));
    }

    public void SetTitle(string text)
    {
        if (title != null) title.Value = TitleCase(text);
    }

    public void SetValue(string text) => value.Value = text;

    void ShowKind(string itemId)
    {
        if (typeBackground != null) typeBackground.Paint = RewardItemSpritesData.GetBackgroundSprite(rewardType);
        var isPart = rewardType == RewardItemType.SpecificFragment;
        // An id is looked up only for fragments, so a whole captain or ship gets none of the three
        // marks.
        var (ofCaptain, ofShip) = (isPart && CaptainTemplateList.Contains(itemId), isPart && ShipTemplateList.Contains(itemId));
        if (cardsIcon != null) cardsIcon.Active = isPart && !ofCaptain && !ofShip;
        if (cardsCaptainsIcon != null) cardsCaptainsIcon.Active = ofCaptain;
        if (cardsShipsIcon != null) cardsShipsIcon.Active = ofShip;
    }

    void ShowPicture(RewardItemData data)
    {
        // The "or" belongs to the type pattern, so the factory and container are required for both
        // kinds of gear. Without them gear is shown as a plain sprite.
        var isGear = cardFabric != null && container != null && rewardType is RewardItemType.Gear or RewardItemType.GearRandom;
        if (iconContainer != null) iconContainer.Active = !isGear;
        if (container != null) container.Active = isGear;
        if (!isGear)
        {
            data.GetItemSpriteAsync(SetIcon, true, isResourcesBunch);
            return;
        }
        // Without this a repeated Setup would leave the earlier card in the container.
        specialObject?.Object.Destroy();
        specialObject = cardFabric!.CreateCard(data, container!);
        // The background of gear shows its rarity.
        if (typeBackground != null) typeBackground.Paint = GearLook.Of(data).Paint;
        // No sprite is awaited on this path, so the card is finished now.
        iconLoaded = true;
        CheckDone();
    }

    public void SetIcon(Sprite sprite)
    {
        // The card may have been destroyed while the sprite was loading.
        if (!this.Exists()) return;
        var isPart = rewardType == RewardItemType.SpecificFragment;
        // Fragments of a captain count as a captain too. The data is null if only
        // SetupFromLootboxTemplate was called.
        var isCaptain = rewardType == RewardItemType.Captain || isPart && data != null && CaptainTemplateList.Contains(data.GetItemID);
        // Falls back step by step: a captain's fragment uses captainIcon, without that unitIcon,
        // and without both the main icon. The other pictures are then hidden.
        var shown = isCaptain && captainIcon != null ? captainIcon : isPart && unitIcon != null ? unitIcon : icon;
        foreach (var picture in new[] { icon, unitIcon, captainIcon })
            if (picture != null) picture.Object.Active = picture == shown;
        shown.Show(sprite, flatIconColour);
        iconLoaded = true;
        CheckDone();
    }

    /// <summary>
    /// Stores no data and leaves the hint and the fragment counter as they are.
    /// </summary>
    public void SetupFromLootboxTemplate(LootBoxTemplate template)
    {
        (rewardType, rewardAmount) = (RewardItemType.LootBox, 1);
        SetTitle(RewardItemNamesData.GetItemName(template.rarity));
        SetValue(RewardItemNamesData.GetItemName(RewardItemType.LootBox, false));
        // The id matters only for fragments, so a chest needs none.
        ShowKind("");
        ResourcesManager.ItemsIconsFactory.GetLootBoxIconAsync(template.icon, SetIcon);
    }

    /// <summary>
    /// Passing false is final: a later true does not bring the counter back.
    /// </summary>
    public void ActivateFragments(bool enable)
    {
        if (enable) Counter?.ActivatePanel();
        else Counter?.Hide();
    }

    public void SetEnableChecker(bool value)
    {
        if (checkerObject != null) checkerObject.Active = value;
    }

    public void Hide()
    {
        if (canvasGroup != null) canvasGroup.Alpha = 0;
    }
}
