/*
 * Lets the player put three equal pieces into slots, previews the result and has the server fuse
 * them. Clicks in the list or on a slot go through OnItemClick, and UpdateSlots then derives the
 * button, the preview and the usable cards from what the slots hold. Fuse takes the pieces from
 * the profile and sends the request. OnItemsFused gives the new piece to a ship and plays the
 * animation, and End rebuilds the list. The slots have to be emptied before the list is set up,
 * because ShowItem reads the preview.
 */
namespace Brinewake.Lobby.Gear;

/// <summary>Fuses three equal pieces of gear into one of the next rarity.</summary>
public sealed class ShipGearFuseDialog : WindowDialog
{
    const int FusedAtOnce = 3;
    const float JoinSeconds = 0.3f, PopSeconds = 0.9f, Popped = 1.15f;

    WaitingScreen waitingScreen = null!;
    GearItem? selectedItem;
    ShipData? targetShip;
    /// <summary>
    /// True from the first chosen piece until the slots are empty again, not just while the server
    /// works. It keeps UpdateSlots from limiting the list anew at each click.
    /// </summary>
    bool fuseInProcess;

    public required GearInfoPanel infoPanel;
    public required GearInventory inventory;
    public FuseGearSlot[] slots = [];
    public required FuseGearSlot resultSlot;
    public required SpriteSwitcher fuseButton;
    public required Button fuse;

    static ProfileData Profile => UserProfile.Instance;
    /// <summary>
    /// In slot order with empty slots left out, so its length is the number of chosen pieces.
    /// </summary>
    ShipGearData[] Chosen => [.. slots.Select(slot => slot.Gear).OfType<ShipGearData>()];

    void Construct(WaitingScreen waitingScreen) => this.waitingScreen = waitingScreen;

    public override void Activate()
    {
        EmptySlots();
        SetupInventory();
        UpdateSlots();
        base.Activate();
    }

    public override void Deactivate()
    {
        EmptySlots();
        base.Deactivate();
    }

    // ---- the list

    void SetupInventory()
    {
        selectedItem = null;
        inventory.Setup(OnItemClick, GearItem.State.DragInventory);
        UpdateItemStatus();
        infoPanel.Enable(inventory.Items.Count > 0);
        if (inventory.Items.Count > 0) ShowItem(inventory.Items[0]);
    }

    /// <summary>
    /// A card is notified if its template occurs at least three times and can still rise in rarity.
    /// Worn pieces are marked but remain selectable.
    /// </summary>
    void UpdateItemStatus()
    {
        var plenty = inventory.Items.GroupBy(card => card.Data!.templateId).Where(same => same.Count() >= FusedAtOnce)
            .Select(same => same.Key).ToHashSet();
        foreach (var card in inventory.Items)
        {
            var isFusible = card.Data!.template.rarity != GearRarity.Legendary;
            card.EnableEquipPanel(Profile.IsGearOnSomeShip(card.Data.id));
            card.EnableInput(isFusible);
            card.EnableNotification(isFusible && plenty.Contains(card.Data.templateId));
        }
    }

    void ShowItem(GearItem card)
    {
        // The old card may have been destroyed, so it is checked for existence and not just for
        // null.
        if (selectedItem.Exists()) selectedItem!.EnableSelect(false);
        selectedItem = card;
        card.EnableSelect(true);
        infoPanel.Show(card.Data!, resultSlot.Gear?.template);
    }

    /// <summary>
    /// Serves cards in the list and in the slots. A chosen piece is taken out again, and another
    /// goes into the first free slot. With all slots full, a further piece is merely shown.
    /// </summary>
    void OnItemClick(GearItem card)
    {
        var gear = card.Data!;
        if (Array.Find(slots, slot => slot.Gear?.id == gear.id) is { } taken)
        {
            taken.RemoveItem();
            if (inventory.Find(gear) is not { } listed)
            {
                UpdateSlots();
                return;
            }
            listed.EnableSlotMark(false);
            // The clicked card may be the one in the slot, which RemoveItem has just destroyed, so
            // its counterpart in the list is shown instead.
            card = listed;
        }
        else if (Array.Find(slots, slot => slot.Gear == null) is { } free)
        {
            free.SetItem(gear, OnItemClick);
            card.EnableSlotMark(true);
        }
        // Comes before ShowItem, which takes the next rarity from the result slot that this fills
        // or empties.
        UpdateSlots();
        ShowItem(card);
    }

    // ---- slots

    static bool ItemsCanBeFused(ShipGearData[] gear) =>
        gear.Length == FusedAtOnce && gear[0].template.rarity != GearRarity.Legendary
        && Array.TrueForAll(gear, piece => piece.templateId == gear[0].templateId);

    void UpdateSlots()
    {
        var chosen = Chosen;
        fuseButton.SetActive(fuse.Interactable = ItemsCanBeFused(chosen));
        if (chosen.Length == 0)
        {
            resultSlot.RemoveItem();
            fuseInProcess = false;
            foreach (var card in inventory.Items) card.EnableInput(card.Data!.template.rarity != GearRarity.Legendary);
            return;
        }
        // The first piece sets the template, and cards of other templates are disabled until the
        // slots are empty.
        if (!fuseInProcess) foreach (var card in inventory.Items) card.EnableInput(card.Data!.templateId == chosen[0].templateId);
        fuseInProcess = true;
        // The preview has an empty id, as the real piece comes from the server. Without a next
        // rarity the slot stays empty.
        if (resultSlot.Gear == null && ShipGearList.GetNextRarityTemplate(chosen[0].template) is { } better)
            resultSlot.SetItem(new ShipGearData("", better.id), null);
    }

    void EmptySlots()
    {
        foreach (var slot in slots) slot.RemoveItem();
        resultSlot.RemoveItem();
    }

    // ---- fusing

    public void OnFuseClick()
    {
        if (ItemsCanBeFused(Chosen)) Fuse(Array.ConvertAll(Chosen, gear => gear.id));
    }

    void Fuse(string[] ids)
    {
        waitingScreen.EnableSneaky();
        // Must be found before RemoveGear, which takes the pieces off their ships. If several
        // ships wear one, the first in slot order gets the result.
        targetShip = ids.Select(Profile.GetShipByGearId).FirstOrDefault(ship => ship != null);
        UserProfile.RemoveGear(ids);
        ServerConnection.FuseGearRequests(ids, OnItemsFused);
    }

    /// <summary>A ship that wore one of the three pieces gets the new one.</summary>
    void OnItemsFused(ShipGearData? newGear)
    {
        // Done before the existence check, so the ship gets its piece even if the dialog is gone
        // by now.
        if (newGear != null) targetShip?.SetGearInSlot(newGear.template.GearType, newGear.id);
        if (!this.Exists()) return;
        AudioPlayer?.Play("chest_open");
        // The way from each slot to the result, in this dialog's coordinates. A slot at (-100, 0)
        // and a result at (0, 50) give (100, 50), and half the way is an offset of (50, 25).
        var ways = Array.ConvertAll(slots, slot =>
            (slot.gearContainer.Rect!, Way: Object.ToLocal(resultSlot.Object.WorldPosition) - Object.ToLocal(slot.Object.WorldPosition)));
        Tween(0, 1, JoinSeconds, part => Move(ways, part)).Ease(Ease.InQuad).Then(() =>
        {
            foreach (var slot in slots) slot.RemoveItem();
            // The containers outlive their cards and have to go back, or the next pieces would
            // appear over the result.
            Move(ways, 0);
            resultSlot.InstalledGearItem?.EnableSemiTransparent(false);
            Tween(Popped, 1, PopSeconds, scale => resultSlot.InstalledGearItem?.Object.Scale = new(scale, scale, 1)).Ease(Ease.OutQuad)
                .Then(() => End(newGear));
        });
    }

    static void Move((Rect Place, Vector3 Way)[] ways, float part)
    {
        foreach (var (place, way) in ways) place.Offset = new Vector2(way.X, way.Y) * part;
    }

    void End(ShipGearData? newGear)
    {
        waitingScreen.Disable();
        EmptySlots();
        SetupInventory();
        // SetupInventory has selected the first card; this moves on to the new piece. A null piece
        // matches no card.
        if (inventory.Find(newGear) is { } card) ShowItem(card);
        UpdateSlots();
    }
}
