/*
 * Loads a ship's deck into a grid of clickable cells, lets paints change their type and unlock
 * level, and writes the result back through the workshop's sheets. OnStarted initialises the
 * palette before ShowShips creates the cards and Select fills the grid, since filling it takes
 * paints. From then on slots and prices hold the pending state, which unsaved compares with the
 * selected template and OnSave turns into sheet cells. After a successful save or deletion the
 * cards and the grid are built anew from the templates.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Brinewake.Lobby.Developers.ShipGrid;

/// <summary>Edits the decks of all ships cell by cell, and adds new ships. Saves one row of the ships' sheet at a time.</summary>
public sealed partial class GDShipGridEditor : Component
{
    const string InfoSaveTemplate = "Изменения сохранены в таблицу";
    const string Sheet = nameof(ShipTemplateList);
    const int MostRows = 9, MostColumns = 16;

    readonly SlotsSettings settings = new();
    readonly List<List<ShipSlot>> slots = [];
    readonly List<ShipCard> cards = [];
    Workshop? workshop;
    ShipCard? selectedShip;
    ShipSlot? selectedSlot;
    /// <summary>
    /// Pending costs, where entry n - 1 belongs to hull upgrade n. Select borrows the template's
    /// own array, so replace this array instead of writing into it, or the comparison for unsaved
    /// work sees no change.
    /// </summary>
    int[] prices = [];

    public int maxUpdateLevel = 5;
    public required Button saveButton, pricesButton, equipButton;
    public required SceneObject cardsHolder, slotsHolder, slotMenu, overlay;
    public required Template<ShipCard> cardTemplate;
    public required Template<ShipSlot> slotTemplate;
    public required ShipSlotPaintPalette palette;
    public required UpdatePriceModal priceModal;
    public required UnsavedWork unsaved;
    public required InfoPopup popup;
    public required TextInput rowsInput, columnsInput, newShip;
    public required Text faults;

    public int RowsCount => slots.Count;
    public int ColumnsCount => slots.Count == 0 ? 0 : slots[0].Count;
    public bool GridSizeEditing => rowsInput.Focused || columnsInput.Focused;
    bool canSaveShip => selectedShip != null && slots.Exists(row => row.Exists(slot => !slot.IsEmpty));
    string Deck => ShipGridTemplateConverter.Write(new([.. Cells()], new(RowsCount, ColumnsCount)));

    void Construct(Workshop? workshop) => this.workshop = workshop;

    protected override void OnStarted()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        palette.Init(maxUpdateLevel);
        priceModal.Init(maxUpdateLevel);
        priceModal.onSave += OnPricesSaved;
        priceModal.onCancel += ClosePrices;
        rowsInput.Submitted += _ => OnSizeChanged();
        columnsInput.Submitted += _ => OnSizeChanged();
        slotMenu.Active = overlay.Active = false;
        // Both decks pass through the same converter, so they are compared as text in one format.
        unsaved.IsThere = () => selectedShip is { Template: var ship }
            && (Deck != ShipGridTemplateConverter.Write(ship.grid) || !prices.SequenceEqual(ship.upgradesCost));
        ShowShips(workshop?.Build?.shipTemplateId ?? ShipTemplateList.First().id);
    }

    protected override void OnFrame(float seconds)
    {
        // Keys typed into the size fields or the open price window must not switch the paint.
        palette.HotkeysBlocked = GridSizeEditing || overlay.Active;
        saveButton.Interactable = equipButton.Interactable = canSaveShip;
    }

    // ---- ships

    void ShowShips(string chosen)
    {
        cardsHolder.DestroyChildren();
        cards.Clear();
        foreach (var template in ShipTemplateList.Iterator)
        {
            var card = cardTemplate.Copy(cardsHolder);
            card.Init(template);
            card.onSelect += chosen => unsaved.Before(() => Select(chosen));
            cards.Add(card);
        }
        // An unknown id falls back to the first card, which OnDelete uses by passing an empty one.
        // At least one ship must exist.
        Select(cards.Find(card => card.Template.id == chosen) ?? cards[0]);
    }

    void Select(ShipCard card)
    {
        selectedShip?.Unselect();
        selectedShip = card;
        card.Select();
        prices = card.Template.upgradesCost;
        BuildGrid(card.Template.gridSize);
        // BuildGrid has just given every cell the default paint, so only the cells listed in the
        // template need painting. In coordinates x is the row and y the column.
        foreach (var cell in card.Template.slots) Paint(slots[cell.coords.x][cell.coords.y], palette.GetPaint(cell.type, cell.requiredUpgrade));
    }

    /// <summary>Creates a copy of the selected ship without initial equipment. Players cannot get it until its row allows it.</summary>
    public void OnNewShip()
    {
        var id = newShip.Value.Trim();
        // The check for an existing id keeps a new ship from being saved over another one's row.
        if (!ShipId().IsMatch(id) || ShipTemplateList.Contains(id)) popup.ShowError($"'{id}' is no new name such as ship_sloop_tern");
        else if (selectedShip is { Template: var like })
            unsaved.Before(() => Save(id, like.id, new(workshop!.Sheets.Read(Sheet).First(row => row["id"] == like.id))
            {
                ["name"] = like.name,
                ["icon_name"] = like.iconName,
                ["model"] = like.model,
                ["equipment_template"] = "-",
                ["is_unavailable_for_user"] = "true",
            }));
    }

    // ---- cells

    void BuildGrid(Vector2Int size)
    {
        slotsHolder.DestroyChildren();
        slots.Clear();
        // The remembered cell was just destroyed; keeping it would let the link paint copy from a
        // cell outside the new grid.
        selectedSlot = null;
        slotsHolder.Rect!.Columns = size.y;
        for (var row = 0; row < size.x; row++) slots.Add([.. Enumerable.Range(0, size.y).Select(column => AddSlot(row, column))]);
        (rowsInput.Value, columnsInput.Value) = ($"{size.x}", $"{size.y}");
    }

    ShipSlot AddSlot(int row, int column)
    {
        var slot = slotTemplate.Copy(slotsHolder);
        slot.Init(row, column);
        slot.onClick += OnSlotClick;
        slot.onRightClick += ShowSlotMenu;
        Paint(slot, palette.GetPaint(SlotTemplateType.Empty, 0));
        return slot;
    }

    void OnSizeChanged()
    {
        // A size that is no number or out of range, such as 10 rows, changes nothing, and the
        // fields return to the current size.
        if (!int.TryParse(rowsInput.Value, CultureInfo.InvariantCulture, out var rows)
            || !int.TryParse(columnsInput.Value, CultureInfo.InvariantCulture, out var columns)
            || rows is < 1 or > MostRows || columns is < 1 or > MostColumns)
        {
            popup.ShowError($"A deck has up to {MostRows} rows and {MostColumns} columns");
            (rowsInput.Value, columnsInput.Value) = ($"{RowsCount}", $"{ColumnsCount}");
        }
        else if ((rows, columns) != (RowsCount, ColumnsCount)) Resize(new(rows, columns));
    }

    void Resize(Vector2Int size)
    {
        // Cells() is lazy and reads slots, so the array must be filled before BuildGrid clears
        // them. Going from 5 rows to 4 drops the cells of row 4 and keeps the others.
        var kept = Cells().Where(cell => cell.coords.x < size.x && cell.coords.y < size.y).ToArray();
        BuildGrid(size);
        foreach (var cell in kept) Paint(slots[cell.coords.x][cell.coords.y], palette.GetPaint(cell.type, cell.requiredUpgrade));
    }

    void OnSlotClick(ShipSlot slot)
    {
        slotMenu.Active = false;
        // The link paint copies type and upgrade from the cell clicked before; later changes to
        // either cell do not reach the other. Without such a cell it paints nothing, but this
        // click is remembered for the next.
        if (palette.SelectedPaint is LinkSlotPaint && selectedSlot != null)
            Paint(slot, palette.GetPaint(selectedSlot.Type, selectedSlot.UpdateRequired));
        else if (palette.SelectedPaint is { } paint and not LinkSlotPaint) Paint(slot, paint);
        selectedSlot = slot;
    }

    void Paint(ShipSlot slot, ShipSlotPaint paint)
    {
        // Must come before the icon is chosen, because sprite and colour follow from the type the
        // slot has after painting.
        paint.Paint(slot);
        var (sprite, colour) = settings.Of(slot.Type);
        slot.ChangeIcon(sprite, colour);
    }

    IEnumerable<EquipSlotTemplate> Cells() =>
        slots.SelectMany(row => row).Where(slot => !slot.IsEmpty)
            .Select(slot => new EquipSlotTemplate(slot.Type, new(slot.Row, slot.Column), slot.UpdateRequired));

    void ShowSlotMenu(ShipSlot slot, Vector2 at)
    {
        selectedSlot = slot;
        slotMenu.Active = true;
        // Converts the pointer's position into the surface's units: at scale 1.5, 300 becomes 200.
        slotMenu.Rect!.Offset = at / Object.FindAbove<Surface>()!.Object.Scale.X;
    }

    public void OnTakePaint()
    {
        slotMenu.Active = false;
        palette.GetPaint(selectedSlot!.Type, selectedSlot.UpdateRequired).OnPointerClick();
    }

    /// <summary>
    /// Needs the cell that ShowSlotMenu stored. That cell lies in the row too, but it is painted
    /// with its own values, so the source stays the same throughout the loop.
    /// </summary>
    public void OnFillRow()
    {
        slotMenu.Active = false;
        foreach (var slot in slots[selectedSlot!.Row]) Paint(slot, palette.GetPaint(selectedSlot.Type, selectedSlot.UpdateRequired));
    }

    public void OnFillColumn()
    {
        slotMenu.Active = false;
        foreach (var row in slots) Paint(row[selectedSlot!.Column], palette.GetPaint(selectedSlot.Type, selectedSlot.UpdateRequired));
    }

    // ---- hull upgrades

    public void OpenPrices()
    {
        priceModal.Init(prices);
        overlay.Active = true;
    }

    void ClosePrices() => overlay.Active = false;

    /// <summary>
    /// Changes only the pending prices; the sheet is not written until OnSave.
    /// </summary>
    void OnPricesSaved(int[] chosen)
    {
        prices = chosen;
        ClosePrices();
        popup.ShowInfo("The prices are saved together with the deck");
    }

    // ---- saving

    public void OnSave()
    {
        // With three prices, a cell that needs upgrade 4 stops the save. A deck without cells
        // counts as 0 and passes.
        if (Cells().Select(cell => cell.requiredUpgrade).DefaultIfEmpty().Max() is var highest && highest > prices.Length)
        {
            popup.ShowError($"Hull upgrade {highest} has no price yet");
            return;
        }
        var ship = selectedShip!.Template;
        // Gives every price a weight increase: the ship's own if positive, else her last one. Four
        // prices with the increases 10 and 20 give 10, 20, 20, 20; a ship without increases gets
        // 0.
        var weights = prices.Select((_, upgrade) => ship.upgradeMaxWeightIncrease.ElementAtOrDefault(upgrade) is > 0 and var more
            ? more : ship.upgradeMaxWeightIncrease.LastOrDefault());
        Save(ship.id, "", new()
        {
            [ShipTemplate.SlotsColumnName] = Deck,
            [ShipTemplate.UpgradeCostColumnName] = string.Join(ShipTemplate.CostDelimiter, prices),
            ["upgrade_max_weight_increase"] = string.Join(ShipTemplate.CostDelimiter, weights),
        });
    }

    void Save(string id, string below, Dictionary<string, string> cells)
    {
        try
        {
            // If this throws BadDataException, ShowShips is not reached, so the edited deck stays
            // on screen and can be corrected.
            workshop!.Sheets.Save(Sheet, new SheetChange(id, cells, below));
            ShowShips(id);
            popup.ShowInfo(InfoSaveTemplate);
        }
        catch (BadDataException fault) { popup.ShowError(fault.Message); }
    }

    /// <summary>A ship that is still named by a build, a reward or an offer cannot be deleted.</summary>
    public void OnDelete()
    {
        try
        {
            // Passing null in place of cells requests deletion of the row.
            workshop!.Sheets.Save(Sheet, new SheetChange(selectedShip!.Template.id, null));
            ShowShips("");
            popup.ShowInfo(InfoSaveTemplate);
        }
        catch (BadDataException fault) { popup.ShowError(fault.Message); }
    }

    public async void OnCheck()
    {
        faults.Value = "Checking the tables ...";
        var found = await workshop!.Sheets.Check();
        // The editor may have been closed during the wait, so the text is touched only if this
        // component still exists.
        if (this.Exists()) faults.Value = found.Count == 0 ? "The tables have no faults" : string.Join('\n', found);
    }

    /// <summary>Opens the saved, empty deck in the build editor.</summary>
    public void OnEquip() => unsaved.Before(() =>
    {
        workshop!.Build = new() { id = selectedShip!.Template.id + "_build", shipTemplateId = selectedShip.Template.id };
        workshop.SavedBuild = null;
        workshop.Open("build_editor");
    });

    /// <summary>
    /// Requires lower case and at least one part after the prefix: ship_tern2 passes, while ship_
    /// and ship_Tern do not.
    /// </summary>
    [GeneratedRegex("^ship_[a-z0-9]+(_[a-z0-9]+)*$")] private static partial Regex ShipId();
}
