/*
 * Builds the palette of weapons, utilities and crew for the current profile, filters it by tab and
 * follows the item being dragged. CreateInventoryItems picks the templates, sets a counter and
 * makes a card for each one. The cards report back through OnItemLoadComplete, and once the
 * counter is down to zero the current dialog is hidden and the stored callback runs. Filter only
 * shows or hides cards that exist, so it has no effect on loading.
 */
namespace Brinewake.Lobby.Fleet.Equipping;

/// <summary>The list of what can be placed.</summary>
public sealed partial class EquipmentScreen
{
    /// <summary>
    /// While skirmishNextPredefinedEnemyIndex is 0, Candidates lets only this template id through.
    /// </summary>
    const string OnlyBeforeFirstWin = "crew_rifleman";

    readonly List<EquipmentItem> itemCards = [];
    Action? onInitComplete;
    int itemsToLoadCount;
    ItemFilter selectedFilter;
    BaseItem? dragged;

    public required Scroll inventoryScrollRect;
    public required SceneObject itemsContainer;
    public required Template<EquipmentItem> equipmentItemPrefab;
    public required Rect inventoryPanel;
    public required Image dragIcon;
    public EquipmentFilter[] filters = [];

    public Scroll InventoryScrollRect => inventoryScrollRect;
    public bool IsItemsLoaded => itemsToLoadCount == 0;

    void CreateInventoryItems()
    {
        itemsContainer.DestroyChildren();
        itemCards.Clear();
        equipmentPaletteSettings.ClearItems();
        // Kept as an array, so that each unlock state is worked out once although the list is read
        // twice: for what is open and for the nearest locked template.
        var offered = Candidates().Select(template => (template, state: Utils.GetTemplateUnlockState(template, Profile))).ToArray();
        var shown = offered.Where(one => one.state != ItemUnlockState.Locked).Select(one => one.template).ToList();
        // The player sees what comes next.
        if (offered.Where(one => one.state == ItemUnlockState.Locked).Select(one => one.template).MinBy(template => template.levelRequired) is { } next) shown.Add(next);
        // Set before the first card is made: a card that finishes loading inside its own Init must
        // not bring the count to zero while others are still to come.
        itemsToLoadCount = shown.Count;
        foreach (var template in shown) AddItemToInventory(Utils.CreateEquipment(template));
        inventoryScrollRect.At = Vector2.Zero;
    }

    static IEnumerable<AbstractEquipmentTemplate> Candidates()
    {
        IEnumerable<AbstractEquipmentTemplate>[] kinds = [WeaponTemplateList.Iterator, UtilityEquipmentTemplateList.Iterator, CrewTemplateList.Iterator.Where(crew => crew.type != CrewType.Captain)];
        // Sorting happens within each kind, so weapons come before utilities and utilities before
        // crew, whatever their sortingOrder.
        var all = kinds.SelectMany(kind => kind.OrderBy(template => template.sortingOrder)).Where(template => !template.isUnavailableForUser);
        return Profile.skirmishNextPredefinedEnemyIndex == 0 ? all.Where(template => template.id == OnlyBeforeFirstWin) : all;
    }

    void AddItemToInventory(AbstractEquipmentData data)
    {
        var card = equipmentItemPrefab.Copy(itemsContainer);
        equipmentPaletteSettings.AddItem(card);
        itemCards.Add(card);
        card.Init(data, inventoryScrollRect, equipmentPaletteSettings, Grid, OnItemLoadComplete);
    }

    void OnItemLoadComplete()
    {
        itemsToLoadCount--;
        CheckEverythingIsLoaded();
    }

    void CheckEverythingIsLoaded()
    {
        if (itemsToLoadCount > 0) return;
        DialogController.HideCurrentDialog();
        // The field is emptied before the call, so the callback runs once, and a new one stored
        // during the call is not wiped.
        var call = onInitComplete;
        onInitComplete = null;
        call?.Invoke();
    }

    void OnInventoryChanged() => itemCards.ForEach(card => card.AvailableSetup());

    // ---- tabs

    void Filter(EquipmentFilter filter)
    {
        // Choosing the selected tab again gives None, which shows all cards.
        selectedFilter = filter.Type == selectedFilter ? ItemFilter.None : filter.Type;
        foreach (var one in filters) if (one.Type == selectedFilter) one.Select(); else one.Deselect();
        foreach (var card in itemCards) card.Object.Active = selectedFilter == ItemFilter.None || selectedFilter == FilterOf(card.Data.Type);
        inventoryScrollRect.At = Vector2.Zero;
    }

    static ItemFilter FilterOf(ItemType type) => type switch { ItemType.Weapon => ItemFilter.Weapon, ItemType.Crew => ItemFilter.Crew, _ => ItemFilter.Utility };

    public void ClearEquipment()
    {
        // Copied to an array first, so that taking items off the grid cannot disturb the
        // enumeration. Captains and items that may not be changed stay.
        foreach (var item in Grid.Items.Where(item => item.AvailableForChange && !item.EquipmentModel.IsCaptainUnit).ToArray())
        {
            item.UnEquip();
            item.Object.Destroy();
        }
    }

    // ---- the item in hand

    /// <summary>Its model lies in the world and would pass below the list, so that a picture stands in for it there.</summary>
    void UpdateDragIcon()
    {
        var pointer = World.Ui.Pointer;
        // The picture is requested only when another item is picked up, which is why dragged is
        // updated after this comparison.
        if (pointer.Dragged is BaseItem now && now != dragged)
            ResourcesManager.ItemsIconsFactory.GetIconAsync(now.EquipmentModel.Data.Template, sprite => dragIcon.Sprite = sprite);
        dragged = pointer.Dragged as BaseItem;
        // The share of the limit with this item added: 60 carried plus 20 in hand out of 100
        // previews 0.8. It is capped at 1.
        shipStats.weightBar.Preview = dragged == null || ship == null ? 0 : Math.Min(1, (ship.EquipmentWeight + dragged.EquipmentModel.Weight) / (float)ship.MaxWeight);
        var place = pointer.On(inventoryPanel.Object);
        var half = inventoryPanel.Size / 2;
        // Measured from the panel's centre: in a panel 200 wide, X must lie between -100 and 100.
        dragIcon.Object.Active = dragged != null && MathF.Abs(place.X) < half.X && MathF.Abs(place.Y) < half.Y;
        if (dragIcon.Object.Active) dragIcon.Rect.Offset = pointer.On(dragIcon.Object.Parent!);
    }
}
