/*
 * Shows one kind of item as a card and turns it into items on the deck. Init ties the card to its
 * data, list, palette and grid; AvailableSetup then derives the State from the profile, which
 * decides the look and what a click or pull may do. Choosing the card makes it the palette's
 * brush. A pull scrolls the list until it has gone far enough sideways, then creates an item and
 * hands the rest of the drag over to it.
 */
namespace Brinewake.Lobby.Fleet.Cards;

/// <summary>
/// One kind of item in the list beside the deck. Pulled towards the deck, it hands out an item; clicked, it becomes the brush with which every click on the deck
/// places one. A click on the chosen card, or on one that is not the player's yet, tells about the item.
/// </summary>
public sealed class EquipmentItem : Component, IEquipmentItem, IDraggable, IDrag, IPress
{
    const float PullDistance = 70;
    [Shared("never changes")]
    static readonly Dictionary<ItemPurpose, string> grounds = new()
    {
        [ItemPurpose.Cannon] = "card.5",
        [ItemPurpose.Shooting] = "card.3",
        [ItemPurpose.Boarding] = "card.4",
        [ItemPurpose.Defense] = "card.2",
    };

    /// <summary>The colour of what an item is good for.</summary>
    public static string FootOf(ItemPurpose purpose) => grounds[purpose].Replace("card", "foot");

    DialogController dialogController = null!;
    EquipmentPaletteSettings palette = null!;
    EquipmentGrid grid = null!;
    Scroll redirectScrollRect = null!;
    /// <summary>
    /// Sideways way since the drag began, with its sign, so moving back takes away from it.
    /// </summary>
    float pulled;
    /// <summary>
    /// Kept on the card and passed on to the item that a pull creates.
    /// </summary>
    Action? onBeginDrag, onEndDrag;

    public required Image icon;
    public required ItemUIGrid itemUIGrid;
    public required Rect background;
    public required SceneObject selectionBorder, nameObject, upgradeIcon, buyIconObject, nextUnlockLabelObject, newMarker;
    public required LocalizationKey label;
    public required Text levelText;

    /// <summary>The tutorial may wait for a click instead.</summary>
    public bool dragEnabled = true;

    public AbstractEquipmentData Data { get; private set; } = null!;
    public ItemUnlockState State { get; private set; }
    public bool Selected { get; private set; }
    public bool IsNew => newMarker.Active;
    public Shape Shape => Data.shape;
    public string GetItemTemplateId() => Data.templateId;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    protected override void OnCreated() => LobbyEventManager.Subscribe(LobbyEvents.ItemUpgraded, AvailableSetup);
    /// <summary>
    /// Must mirror the subscription, or the event would still reach a destroyed card.
    /// </summary>
    protected override void OnDestroyed() => LobbyEventManager.Unsubscribe(LobbyEvents.ItemUpgraded, AvailableSetup);

    public void Init(AbstractEquipmentData data, Scroll redirectScrollRect, EquipmentPaletteSettings palette, EquipmentGrid grid, Action onLoadComplete)
    {
        (Data, this.redirectScrollRect, this.palette, this.grid) = (data, redirectScrollRect, palette, grid);
        Object.Name = data.templateId;
        label.SetTextId(data.Template.GetLocalizationNameKey());
        itemUIGrid.Object.Active = data.Type != ItemType.Crew;
        // The squares must exist before AvailableSetup, which turns them grey for a locked item.
        itemUIGrid.Init(data.shape);
        AvailableSetup();
        // Comes after AvailableSetup, because the upgrade mark depends on State as well as on the
        // choice.
        SelectCard(false);
        ResourcesManager.ItemsIconsFactory.GetIconAsync(data.Template, sprite =>
        {
            // If the card is gone by the time the picture arrives, onLoadComplete isn't called
            // either.
            if (!this.Exists()) return;
            icon.Sprite = sprite;
            onLoadComplete();
        });
    }

    /// <summary>What the player may do with the item by now.</summary>
    public void AvailableSetup()
    {
        // Set first, since everything below depends on it. It runs again whenever an item is
        // upgraded.
        State = Utils.GetTemplateUnlockState(Data.Template, UserProfile.Instance);
        var isOwned = State == ItemUnlockState.Unlocked;
        (buyIconObject.Active, nextUnlockLabelObject.Active) = (State == ItemUnlockState.ReadyToUnlock, State == ItemUnlockState.Locked);
        icon.Grey = isOwned ? 0 : 1;
        itemUIGrid.SetGrayscale(State == ItemUnlockState.Locked);
        // An owned item's purpose must have an entry in grounds, or the lookup throws.
        background.Paint = isOwned ? grounds[ItemPurposeHelper.GetItemPurpose(Data)] : "card.locked";
        // One label serves three cases: the level of an owned item, the player level that a locked
        // one asks for, or the price of one ready to be bought.
        if (isOwned) levelText.Show("equipment_card_level", UserProfile.Instance.GetItemUpgradeInfo(Data.templateId).level);
        else if (State == ItemUnlockState.Locked) levelText.Show("equipment_card_locked", Data.Template.levelRequired);
        else levelText.Value = Data.costSoft.FormatNumber();
        newMarker.Active = NewEntitiesService.IsTemplateNew(TemplateNotificationType.Equipment, Data.templateId);
        UpgradeCheck();
    }

    void MarkAsSeen()
    {
        // Saves a needless call to the service for a card that carries no mark.
        if (!IsNew) return;
        newMarker.Active = false;
        NewEntitiesService.RemoveUnseenTemplate(Data.templateId, TemplateNotificationType.Equipment);
    }

    /// <summary>
    /// The chosen card hides the mark even if an upgrade is possible, so this has to run after each
    /// change of Selected or State.
    /// </summary>
    void UpgradeCheck() => upgradeIcon.Active = !Selected && State == ItemUnlockState.Unlocked && UserProfile.Instance.CanUpgradeItem(Data.templateId);

    public void SelectCard(bool value)
    {
        Selected = selectionBorder.Active = nameObject.Active = value;
        UpgradeCheck();
        // Only choosing sends the layer; letting go of a card leaves the last one in force.
        if (value) LobbyEventManager.SendEvent(LobbyEvents.EquipLayerChanged, Data.TargetLayer);
    }

    /// <summary>
    /// Makes a new item on the grid at each call, from the equipment data of this card's template.
    /// </summary>
    public BaseItem InstantiateItem() => BaseItemFactory.Create(ProfileData.GetEquipment(Data.templateId), grid);

    void Choose()
    {
        palette.SetPaletteMode(true, this);
        SelectCard(true);
    }

    // ---- by hand

    public void OnClick()
    {
        MarkAsSeen();
        // The first click on an owned card chooses it, the second opens the item's dialog. A card
        // not owned goes straight to the dialog and never becomes the brush.
        if (Selected || State != ItemUnlockState.Unlocked) ShowItemInfo();
        else Choose();
    }

    /// <summary>The other button always tells about the item.</summary>
    public void OnPress(Pointer pointer)
    {
        // Button 0 is left to OnClick and dragging.
        if (pointer.Button != 1) return;
        MarkAsSeen();
        ShowItemInfo();
    }

    public void OnRelease(Pointer pointer) { }

    void ShowItemInfo()
    {
        // Nothing opens until the player has the ItemsInfo function.
        if (UserProfile.HasFunction(Functions.ItemsInfo)) dialogController.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(Data)));
    }

    /// <summary>
    /// There is room for one action only: a second call replaces the first.
    /// </summary>
    public void AddOnLeaveIdleStateAction(Action action) => onBeginDrag = action;
    public void AddOnEndDragAction(Action action) => onEndDrag = action;
    public void RemoveOnLeaveIdleStateAction() => onBeginDrag = null;
    public void RemoveOnEndDragAction() => onEndDrag = null;

    public void OnDragBegin(Pointer pointer)
    {
        pulled = 0;
        // Cancelling here also keeps the list from scrolling by this drag.
        if (pointer.Button != 0 || !dragEnabled) pointer.CancelDrag();
    }

    /// <summary>Along the list it scrolls, across it the card gives an item away.</summary>
    public void OnDrag(Pointer pointer)
    {
        // Moves of 40 and then 35 make 75, which passes PullDistance and gives an item. 40 and
        // then -35 make 5, which does not. The sign is dropped in the test, so either side will
        // do.
        pulled += pointer.DeltaOn(Object).X;
        // The list gets each move, also for cards whose items can't be pulled out.
        redirectScrollRect.OnDrag(pointer);
        if (State != ItemUnlockState.Unlocked || MathF.Abs(pulled) <= PullDistance) return;
        Choose();
        var item = InstantiateItem();
        // The actions must be on the item before StartDrag, so that none is missed when it leaves
        // its idle state.
        if (onBeginDrag != null) item.AddOnLeaveIdleStateAction(onBeginDrag);
        if (onEndDrag != null) item.AddOnEndDragAction(onEndDrag);
        // From here on the pointer drags the item instead of the card.
        pointer.HandOver(item);
        item.StartDrag();
        // Passes the present move on, so that the item doesn't wait for the next one to follow the
        // pointer.
        item.OnDrag(pointer);
    }

    /// <summary>
    /// Tells the listener also when the drag ended as mere scrolling, with no item created.
    /// </summary>
    public void OnDragEnd(Pointer pointer) => onEndDrag?.Invoke();
}
