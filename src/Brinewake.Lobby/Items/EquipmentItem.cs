/*
 * Shows one item type as a card whose look follows from its unlock state and its selection. Init
 * fills the card and ends in AvailableSetup, which can be called again when the profile changes,
 * while SelectCard updates what depends on selection. A click leads to placing, choosing or the
 * information dialog, and a drag produces an item that takes over the drag callbacks stored here.
 * Clicking the card, or pulling an item out of it, also clears the new marker.
 */
namespace Brinewake.Lobby.Items;

/// <summary>
/// An item type in the list beside the deck. Dragging it towards the deck creates an item; after a click, each click on the deck places one. Clicking
/// a selected card, or one the player does not own, shows information about the item. By keyboard, space places an item of the selected card.
/// </summary>
public sealed class EquipmentItem : AbstractEquipmentCard, IDraggable, IPress, IHover, ITutorialCard
{
    /// <summary>
    /// Values need the form card.N because FootOf swaps the word card for foot: Cannon gives card.5
    /// here and foot.5 there. A purpose without an entry throws, in FootOf and when an owned card
    /// is painted.
    /// </summary>
    [Shared("never changes")]
    static readonly Dictionary<ItemPurpose, string> backgrounds = new()
    {
        [ItemPurpose.Cannon] = "card.5",
        [ItemPurpose.Shooting] = "card.3",
        [ItemPurpose.Boarding] = "card.4",
        [ItemPurpose.Defense] = "card.2",
    };

    /// <summary>The colour for the item's purpose.</summary>
    public static string FootOf(ItemPurpose purpose) => backgrounds[purpose].Replace("card", "foot");

    DialogController dialogController = null!;
    Action? onBeginDrag, onEndDrag;

    public required ItemUIGrid itemUIGrid;
    public required Rect background;
    public required SceneObject nameObject, upgradeIcon, buyIconObject, nextUnlockLabelObject, newMarker;
    public required LocalizationKey label;
    public required Text levelText;

    /// <summary>Disabled when the tutorial waits for a click instead.</summary>
    public bool dragEnabled = true;

    public string TemplateId => Data.templateId;
    public ItemUnlockState State { get; private set; }
    public bool IsNew => newMarker.Active;
    protected override bool CanBePlaced => State == ItemUnlockState.Unlocked;

    void Construct(DialogController dialogController) => this.dialogController = dialogController;

    public void Init(AbstractEquipmentData data, Scroll redirectScrollRect, EquipmentPaletteSettings palette, EquipmentGrid grid,
        Action onLoadComplete)
    {
        Setup(data, redirectScrollRect, palette, grid);
        label.SetTextId(data.Template.GetLocalizationNameKey());
        itemUIGrid.Object.Active = data.Type != ItemType.Crew;
        itemUIGrid.Init(data.shape);
        // Has to follow itemUIGrid.Init, which creates the cells anew; greyness set before that
        // would be lost with the old cells.
        AvailableSetup();
        SelectCard(false);
        LoadIcon(onLoadComplete);
    }

    /// <summary>Updates the card to what the player can currently do with the item.</summary>
    public void AvailableSetup()
    {
        State = Utils.GetTemplateUnlockState(Data.Template, UserProfile.Instance);
        var isOwned = State == ItemUnlockState.Unlocked;
        (buyIconObject.Active, nextUnlockLabelObject.Active) = (State == ItemUnlockState.ReadyToUnlock, State == ItemUnlockState.Locked);
        // An item that is ready to unlock has a grey icon but keeps its diagram in colour; a
        // locked one has both in grey.
        icon.Grey = isOwned ? 0 : 1;
        itemUIGrid.SetGrayscale(State == ItemUnlockState.Locked);
        background.Paint = isOwned ? backgrounds[ItemPurposeHelper.GetItemPurpose(Data)] : "card.locked";
        // One text serves three states: the item's level when owned, the player level it requires
        // when locked, and its price when it can be bought.
        if (isOwned) levelText.Show("equipment_card_level", UserProfile.Instance.GetItemUpgradeInfo(Data.templateId).level);
        else if (State == ItemUnlockState.Locked) levelText.Show("home_button_restrictions_level", Data.Template.levelRequired);
        else levelText.Value = Data.costSoft.FormatNumber();
        newMarker.Active = NewEntitiesService.IsTemplateNew(TemplateNotificationType.Equipment, Data.templateId);
        UpgradeCheck();
    }

    void MarkAsSeen()
    {
        // The marker's visibility is the only record of being new on this card, so the service is
        // told once and later clicks do nothing here.
        if (!IsNew) return;
        newMarker.Active = false;
        NewEntitiesService.RemoveUnseenTemplate(Data.templateId, TemplateNotificationType.Equipment);
    }

    /// <summary>
    /// Depends on Selected as well as State, which is why both SelectCard and AvailableSetup call
    /// it.
    /// </summary>
    void UpgradeCheck() =>
        upgradeIcon.Active = !Selected && State == ItemUnlockState.Unlocked && UserProfile.Instance.CanUpgradeItem(Data.templateId);

    public override void SelectCard(bool value)
    {
        base.SelectCard(value);
        nameObject.Active = value;
        UpgradeCheck();
        // Deselecting sends no event, so the SelectCard(false) in Init does not switch the layer.
        if (value) LobbyEventManager.SendEvent(LobbyEvents.EquipLayerChanged, Data.TargetLayer);
    }

    public override BaseItem InstantiateItem() => BaseItemFactory.Create(ProfileData.GetEquipment(Data.templateId), Grid);

    // ---- input

    public void OnEnter(Pointer pointer) => nameObject.Active = true;
    /// <summary>
    /// Falls back to Selected instead of false, because a selected card keeps its name visible
    /// without the pointer.
    /// </summary>
    public void OnExit(Pointer pointer) => nameObject.Active = Selected;

    public void OnClick()
    {
        MarkAsSeen();
        // The keyboard cannot point at the deck.
        if (Selected && World.Ui is { KeyboardInUse: true, LastKey: Key.Space }) Grid.PlaceNew(this);
        else if (Selected || State != ItemUnlockState.Unlocked) ShowItemInfo();
        else Choose();
    }

    /// <summary>The right mouse button always shows information about the item.</summary>
    public void OnPress(Pointer pointer)
    {
        if (pointer.Button != 1) return;
        MarkAsSeen();
        ShowItemInfo();
    }

    public void OnRelease(Pointer pointer) { }

    void ShowItemInfo()
    {
        if (UserProfile.HasFunction(Functions.ItemsInfo)) dialogController.OpenDialog(new(Dialog.ItemUpgrade, new ItemUpgradeDialog.Settings(Data)));
    }

    /// <summary>
    /// Holds a single action: a second call replaces the first instead of adding to it.
    /// </summary>
    public void AddOnLeaveIdleStateAction(Action action) => onBeginDrag = action;
    public void AddOnEndDragAction(Action action) => onEndDrag = action;
    public void RemoveOnLeaveIdleStateAction() => onBeginDrag = null;
    public void RemoveOnEndDragAction() => onEndDrag = null;

    public override void OnDragBegin(Pointer pointer)
    {
        base.OnDragBegin(pointer);
        if (!dragEnabled) pointer.CancelDrag();
    }

    /// <summary>
    /// Hands over the callbacks as they are now; clearing the fields afterwards does not take them
    /// back from the item.
    /// </summary>
    protected override void OnPulledOut(BaseItem item)
    {
        MarkAsSeen();
        if (onBeginDrag != null) item.AddOnLeaveIdleStateAction(onBeginDrag);
        if (onEndDrag != null) item.AddOnEndDragAction(onEndDrag);
    }

    public override void OnDragEnd(Pointer pointer) => onEndDrag?.Invoke();
}
