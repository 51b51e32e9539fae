namespace Brinewake.Lobby.Raids;

/// <summary>A ship in the order of battle. It can be pulled to another place; its back tells what it is good at.</summary>
public sealed class RaidPlayerShipCard : RaidShipCard
{
    public enum CardState { Active, Inactive, Parameters }

    const float DraggedAlpha = 0.35f;

    ModalWindow? modalWindow;
    CardState currentState, prevState;
    Tween? turning;

    public required Text slotNumber;
    public required LocalizationKey shipName;
    public required SceneObject destroyShipIcon, slotNumberContainer, activeContainer, parametersContainer, mercenaryMarker;
    public required ButtonWithPrice repairButton;
    public required Draggable draggable;
    public required DropContainer dropContainer;
    public required Rect background;
    /// <summary>Grounds of the card.</summary>
    public string activeBack = "ship.card", inactiveBack = "tile.off";
    /// <summary>Seconds for one turn of the card.</summary>
    public float cardFlipTime = 0.3f;

    public event Action<RaidPlayerShipCard>? onClick, onDragStarted, onDraggedOver, onDragCancelled, onShipRepaired;
    public event Action? onRepairStarted;

    public RaidShipData Ship => ShipData;
    static RaidDataManager Raid => UserProfile.RaidManager!;
    static bool IsOver => Raid.IsRewardClaimed || Raid.IsCleared || Raid.IsOver;

    void Construct(ModalWindow? modalWindow) => this.modalWindow = modalWindow;

    public override void Init(RaidShipData ship)
    {
        draggable.Init(_ => StartDrag(), _ => CancelDrag(), _ => Fade(1), () => !ship.IsDestroyed() && !IsOver, null, null);
        dropContainer.Configure(null, (_, _) => onDraggedOver?.Invoke(this), null);
        shipName.SetTextId(ShipTemplateList.Get(ship.shipTemplateId).GetLocalizationNameKey());
        repairButton.ResetData();
        repairButton.Init(OnRepairClick, "", "raid_ship_repare");
        repairButton.AddCurrency(RewardItemType.Hard, ShipTemplateList.Get(ship.shipTemplateId).repairCostHard);
        base.Init(ship);
        Show(currentState = ship.IsDestroyed() ? CardState.Inactive : CardState.Active);
    }

    public override void UpdateShipStats()
    {
        base.UpdateShipStats();
        mercenaryMarker.Active = ShipData.IsMercenary;
        repairButton.Object.Active = ShipData.CanBeRepaired() && !IsOver;
    }

    public void SetNumber(int number) => slotNumber.Value = $"{number}";

    // ---- its two sides

    public void SetCardState(CardState state)
    {
        if (state == currentState) return;
        (prevState, currentState) = (currentState, state);
        turning?.Stop();
        turning = Tween(0, 1, cardFlipTime / 2, Turn).Then(() =>
        {
            Show(state);
            turning = Tween(1, 0, cardFlipTime / 2, Turn);
        });
    }

    public void ToggleParametersState() => SetCardState(currentState == CardState.Parameters ? prevState : CardState.Parameters);

    void Turn(float share) => Object.Scale = new(MathF.Cos(share * MathF.PI / 2), 1, 1);

    void Show(CardState state)
    {
        var isLost = ShipData.IsDestroyed();
        if (shipIcon != null) shipIcon.Grey = isLost ? 1 : 0;
        background.Paint = isLost ? inactiveBack : activeBack;
        destroyShipIcon.Active = state == CardState.Inactive;
        slotNumberContainer.Active = state == CardState.Active;
        (activeContainer.Active, parametersContainer.Active) = (state != CardState.Parameters, state == CardState.Parameters);
    }

    // ---- its place

    void StartDrag()
    {
        Fade(DraggedAlpha);
        onDragStarted?.Invoke(this);
    }

    void CancelDrag() => onDragCancelled?.Invoke(this);
    void Fade(float alpha) => (Object.Get<Group>() ?? Object.Add<Group>()).Alpha = alpha;

    public void OnCardClick() => onClick?.Invoke(this);

    // ---- repair

    void OnRepairClick() => modalWindow!.ShowCofirmRaidShipRepair(Repair, null, ShipData.shipTemplateId, RewardItemType.Hard, ShipTemplateList.Get(ShipData.shipTemplateId).repairCostHard);

    void Repair()
    {
        // While the question was open the event may have ended.
        if (!ShipData.CanBeRepaired() || IsOver) return;
        onRepairStarted?.Invoke();
        modalWindow!.Close();
        ServerConnection.RepairRaidShip(Raid.IndexOf(ShipData), () =>
        {
            ShipData.Repair();
            Raid.UpdateNextPlayerShip();
            repairButton.ChargePrice();
            if (!this.Exists()) return;
            UpdateShipStats();
            SetCardState(CardState.Active);
            onShipRepaired?.Invoke(this);
        });
    }
}
