/*
 * Adds to the ship card what the player can do with his own ship: repair it for hard currency,
 * drag it to another place or click it. The card reports moves, clicks and repairs through events
 * and leaves the order of battle to its subscribers. A repair goes from the button through a
 * confirmation to the server, and the ship data changes only when the answer arrives.
 */
namespace Brinewake.Lobby.Raids;

/// <summary>One of the player's ships in their order of battle.</summary>
public sealed class RaidPlayerShipCard : RaidShipCard
{
    ModalWindow? modalWindow;

    public required Text slotNumber;
    public LocalizationKey[] shipNames = [];
    public required SceneObject destroyShipIcon, slotNumberContainer, shipPowerContainer, mercenaryMarker;
    public required ButtonWithPrice repairButton;
    public required Reorderable place;
    public required TurningCard sides;
    /// <summary>Names of backgrounds in the theme.</summary>
    public PaintKey activeBack = "ship.card", inactiveBack = "tile.off";

    public event Action<RaidPlayerShipCard, int>? onShipsPositionChanged;
    public event Action<RaidPlayerShipCard>? onClick, onShipRepaired;
    public event Action? onRepairStarted;

    public RaidShipData Ship => ShipData;
    static RaidDataManager Raid => UserProfile.RaidManager!;
    /// <summary>Nothing can be changed after the raid has ended.</summary>
    static bool IsFinished => Raid.IsRewardClaimed || Raid.IsCleared || Raid.IsOver;
    int RepairPrice => ShipTemplateList.Get(ShipData.shipTemplateId).repairCostHard;

    void Construct(ModalWindow? modalWindow) => this.modalWindow = modalWindow;

    /// <summary>
    /// Subscribed once at creation, since Init can run again for another ship.
    /// </summary>
    protected override void OnCreated() => place.Moved += index => onShipsPositionChanged?.Invoke(this, index);

    public void Init(RaidShipData ship, SceneObject parentForDrag)
    {
        place.parentForDrag = parentForDrag;
        foreach (var name in shipNames) name.SetTextId(ShipTemplateList.Get(ship.shipTemplateId).GetLocalizationNameKey());
        // Sets ShipData, which the repair price below depends on. The code above must use the
        // parameter, because ShipData may still hold the former ship.
        base.Init(ship);
        repairButton.ResetData();
        repairButton.Init(OnRepairClick, "", "raid_ship_repare");
        repairButton.AddCurrency(RewardItemType.Hard, RepairPrice);
        sides.Turn(false, instant: true);
    }

    public override void UpdateShipStats()
    {
        base.UpdateShipStats();
        var isLost = ShipData.IsDestroyed();
        Rect.Paint = isLost ? inactiveBack : activeBack;
        shipIcon!.Grey = isLost ? 1 : 0;
        (destroyShipIcon.Active, slotNumberContainer.Active, shipPowerContainer.Active) = (isLost, !isLost, !isLost);
        mercenaryMarker.Active = ShipData.IsMercenary;
        // RaidDialog reads this flag to decide whether the repair mode is offered.
        repairButton.Object.Active = ShipData.CanBeRepaired() && !IsFinished;
        // A lost ship cannot be dragged, nor can any ship once the raid is finished.
        place.Enabled = !isLost && !IsFinished;
    }

    public void SetNumber(int number) => slotNumber.Value = $"{number}";

    public void OnCardClick() => onClick?.Invoke(this);

    void OnRepairClick() =>
        modalWindow!.ShowCofirmRaidShipRepair(Repair, modalWindow.Close, ShipData.shipTemplateId, RewardItemType.Hard, RepairPrice);

    void Repair()
    {
        modalWindow!.Close();
        // The event may have ended while the player was deciding.
        if (!ShipData.CanBeRepaired() || IsFinished || !repairButton.ChargePrice()) return;
        // Reached only when the price has been charged. The charge comes last in the check above,
        // so a ship that can no longer be repaired costs nothing.
        onRepairStarted?.Invoke();
        ServerConnection.RepairRaidShip(Raid.IndexOf(ShipData), () =>
        {
            // The data and the next ship are updated before the check for the card, so a paid
            // repair counts even if the screen has been closed meanwhile.
            ShipData.Repair();
            Raid.UpdateNextPlayerShip();
            if (!this.Exists()) return;
            UpdateShipStats();
            sides.Turn(false);
            onShipRepaired?.Invoke(this);
        });
    }
}
