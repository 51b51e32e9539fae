/*
 * Builds the cards from which items are placed, filters them by tab and shows an icon or a tag at
 * the pointer during a drag. CreateInventoryItems picks the templates and makes a card for each;
 * every card reports back when it has loaded, and the last report runs onInitComplete. The list
 * itemCards is also what the tabs, the marks for new items and ClearEquipment go by, so it must
 * match the cards on the screen.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>The list of items that can be placed.</summary>
public sealed partial class EquipmentScreen
{
    const string OnlyBeforeFirstWin = "crew_rifleman";

    readonly List<EquipmentItem> itemCards = [];
    Action? onInitComplete;
    int itemsToLoadCount;
    ItemFilter selectedFilter;
    BaseItem? dragged;

    public required Scroll inventoryScrollRect;
    public required SceneObject itemsContainer, moreLaterText;
    public required Template<EquipmentItem> equipmentItemPrefab;
    public required Rect inventoryPanel;
    public required Image dragIcon;
    public required SceneObject dragTag;
    public required LocalizationKey dragName;
    public EquipmentFilter[] filters = [];

    public Scroll InventoryScrollRect => inventoryScrollRect;
    /// <summary>
    /// Also true before any card has been requested, since the count starts at 0.
    /// </summary>
    public bool IsItemsLoaded => itemsToLoadCount == 0;

    void CreateInventoryItems()
    {
        itemsContainer.DestroyChildren();
        itemCards.Clear();
        // The palette is emptied along with the list, or SetPaletteMode would go on deselecting
        // cards that have been destroyed.
        equipmentPaletteSettings.ClearItems();
        moreLaterText.Active = IsBeforeFirstWin;
        var ahead = Candidates().ToLookup(template => Utils.GetTemplateUnlockState(template, Profile) == ItemUnlockState.Locked);
        // Everything not locked comes first, followed by the one locked item with the lowest
        // required level, as a preview. With two unlocked items and locked ones for levels 5, 3
        // and 8, three cards appear and the last is the one for level 3.
        AbstractEquipmentTemplate[] shown = [.. ahead[false], .. ahead[true].OrderBy(template => template.levelRequired).Take(1)];
        // The full number is set before the first card is made. If it were counted up in the loop,
        // a card that finishes within Init could bring it back to 0 and run onInitComplete too
        // early.
        itemsToLoadCount = shown.Length;
        foreach (var template in shown) AddItemToInventory(template);
        MarkTabs();
        inventoryScrollRect.At = Vector2.Zero;
    }

    /// <summary>
    /// Weapons come first, then utility items, then crew without captains, each kind in its own
    /// sorting order.
    /// </summary>
    static IEnumerable<AbstractEquipmentTemplate> Candidates()
    {
        IEnumerable<AbstractEquipmentTemplate>[] kinds = [WeaponTemplateList.Iterator, UtilityEquipmentTemplateList.Iterator,
            CrewTemplateList.Iterator.Where(crew => crew.type != CrewType.Captain)];
        return kinds.SelectMany(kind => kind.OrderBy(template => template.sortingOrder))
            .Where(template => !template.isUnavailableForUser && IsOffered(template));
    }

    /// <summary>Before the first victory the list is short, and the items on the deck are missing in it.</summary>
    static bool IsOffered(AbstractEquipmentTemplate template) => !IsBeforeFirstWin || template.id == OnlyBeforeFirstWin;

    static bool IsBeforeFirstWin => Profile.skirmishNextPredefinedEnemyIndex == 0;

    void AddItemToInventory(AbstractEquipmentTemplate template)
    {
        var card = equipmentItemPrefab.Copy(itemsContainer);
        equipmentPaletteSettings.AddItem(card);
        itemCards.Add(card);
        card.Init(Utils.CreateEquipment(template), inventoryScrollRect, equipmentPaletteSettings, Grid, OnItemLoadComplete);
    }

    void OnItemLoadComplete()
    {
        itemsToLoadCount--;
        CheckEverythingIsLoaded();
    }

    void CheckEverythingIsLoaded()
    {
        if (itemsToLoadCount == 0) Once.Call(ref onInitComplete);
    }

    void OnInventoryChanged()
    {
        itemCards.ForEach(card => card.AvailableSetup());
        MarkTabs();
    }

    // ---- tabs

    void MarkTabs()
    {
        // Cards hidden by the current filter count too, so a tab can point to new items that are
        // not in view.
        foreach (var filter in filters)
            filter.notification.Active = itemCards.Exists(card => card.IsNew && FilterOf(card.Data.Template) == filter.Type);
    }

    void Filter(EquipmentFilter filter)
    {
        // Clicking the selected tab again turns the filter off: Weapon after Weapon gives None,
        // and all cards return. Cards are only hidden, never taken from itemCards, so
        // ClearEquipment still finds the items of other tabs.
        selectedFilter = filter.Type == selectedFilter ? ItemFilter.None : filter.Type;
        foreach (var one in filters) if (one.Type == selectedFilter) one.Select(); else one.Deselect();
        foreach (var card in itemCards) card.Object.Active = selectedFilter == ItemFilter.None || selectedFilter == FilterOf(card.Data.Template);
        inventoryScrollRect.At = Vector2.Zero;
    }

    /// <summary>
    /// Whatever is neither a weapon nor crew falls under Utility.
    /// </summary>
    static ItemFilter FilterOf(AbstractEquipmentTemplate template) =>
        template switch { WeaponTemplate => ItemFilter.Weapon, CrewTemplate => ItemFilter.Crew, _ => ItemFilter.Utility };

    /// <summary>What is missing in the list could not be placed again.</summary>
    IEnumerable<BaseItem> Removable => Grid.Items.Where(item => item.AvailableForChange
        && itemCards.Exists(card => card.Data.templateId == item.EquipmentModel.TemplateId));

    public void ClearEquipment()
    {
        // Copied first, because Removable reads the grid lazily while the loop takes items off it.
        foreach (var item in Removable.ToArray())
        {
            item.UnEquip();
            item.Object.Destroy();
        }
    }

    // ---- the dragged item

    /// <summary>Its model is part of the 3D world and would be hidden by the list, so an icon is shown over it.</summary>
    void UpdateDragIcon()
    {
        var pointer = World.Ui.Pointer;
        // The name and icon are set only when another item is picked up; dragged still holds the
        // one from the previous call here.
        if (pointer.Dragged is BaseItem now && now != dragged)
        {
            dragName.SetTextId(now.EquipmentModel.Data.Template.GetLocalizationNameKey());
            dragIcon.ShowIcon(now.EquipmentModel.Data.Template);
        }
        dragged = pointer.Dragged as BaseItem;
        // Without a dragged item the preview is given a weight of 0.
        shipStats.Preview(dragged == null ? 0 : dragged.EquipmentModel.Weight);
        var place = pointer.On(inventoryPanel.Object);
        // The pointer is compared with half the size to either side: on a panel 300 wide, X must
        // lie between -150 and 150. Inside, the icon is shown, and outside, the tag, never both.
        var half = inventoryPanel.Size / 2;
        dragIcon.Object.Active = dragged != null && MathF.Abs(place.X) < half.X && MathF.Abs(place.Y) < half.Y;
        dragTag.Active = dragged != null && !dragIcon.Object.Active;
        dragTag.Rect!.Offset = dragIcon.Rect.Offset = pointer.On(dragTag.Parent!);
    }
}
