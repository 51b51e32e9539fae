/*
 * Holds one ship card, draws its ship, and turns drags, drops and clicks into onShipSet and
 * onPress for the owner of the line. SetShipCard and Clear change the card together with its used
 * mark and the panels, without raising an event; Take sets a card and then raises onShipSet. Init
 * has to run first, as it supplies the unlock level and the number.
 */
namespace Brinewake.Lobby.Armada;

/// <summary>A place in the armada's line of ships: locked, empty or occupied.</summary>
public sealed class ArmadaQueueSlot : Component
{
    const float BarSeconds = 0.5f, ShakeSeconds = 0.3f, ShakeWidth = 10;

    int unlockLevel;

    public required Group baseCanvasGroup, numberCunvasGroup;
    public required Text numberInQueueText, shipPower;
    public required Rect numberPaint;
    public required SceneObject emptyPanel, lockedPanel, shipPanel, highlight, selectContainer, notCrewEquippedContainer;
    public required LocalizationKey lockReasonText;
    public required Image icon, lockIcon;
    public required ShipCardCaptainSlot captainSlot;
    public required Bar cannonRatingSlider, shootingRatingSlider, boardingRatingSlider, defenseRatingSlider;
    public required AmuletsList amuletsList;
    public required Draggable drag;
    public required DropContainer drop;
    public float lockedStateNumberPanelAlpha = 0.5f;
    public PaintKey filledNumber = "disc.gold", emptyNumber = "disc.open";

    public event Action<ArmadaQueueSlot>? onShipSet, onPress;

    /// <summary>
    /// Counted from 0, while the number shown and the object's name are one higher.
    /// </summary>
    public int NumberInQueue { get; private set; }
    /// <summary>Without a ship there is nothing to click.</summary>
    public ShipCardForArmada? ShipCard { get; private set => Object.Get<Button>()!.Interactable = (field = value) != null; }
    public bool IsDragDisabled { get; set; }
    public bool IsSelected { get; private set; }
    /// <summary>
    /// False for an empty slot, because comparing null with false gives false. An empty place
    /// therefore doesn't count as a ship without crew.
    /// </summary>
    public bool IsEquipmentNotEquipped => ShipCard?.ShipData?.HasCrew() == false;
    /// <summary>
    /// The level itself is enough: with an unlock level of 10, a player at 9 finds the slot locked
    /// and at 10 open.
    /// </summary>
    public bool IsLocked => UserProfile.Instance.level < unlockLevel;
    public bool IsEmpty => ShipCard == null;
    public string ShipId => ShipCard?.ShipId ?? "";

    protected override void OnCreated()
    {
        // OnDragStarted empties the slot silently, so the drag also needs a handler that raises
        // onShipSet. Otherwise a ship dropped outside the line would still be in the saved one.
        drag.Init(OnDragStarted, null, _ => onShipSet?.Invoke(this), () => !IsEmpty && !IsDragDisabled, null, null);
        drop.Configure((_, arriving) => OnDrop(arriving), (_, _) => SetupHighlight(true), (_, _) => SetupHighlight(false));
    }

    public void Init(int level, int numberInQueue)
    {
        (unlockLevel, NumberInQueue, Object.Name) = (level, numberInQueue, $"slot{numberInQueue + 1}");
        (emptyPanel.Active, lockedPanel.Active, shipPanel.Active) = (!IsLocked, IsLocked, false);
        numberCunvasGroup.Alpha = IsLocked ? lockedStateNumberPanelAlpha : 1;
        lockReasonText.Localize($"{level}");
        numberInQueueText.Value = $"{numberInQueue + 1}";
        ShipCard = null;
        SetupHighlight(false);
        SetSelectState(false);
    }

    // ---- its ship

    public void SetShipCard(ShipCardForArmada card)
    {
        // Expects a slot that is empty or has just been cleared, since a previous card would keep
        // its used mark, and a card with ship data.
        ShipCard = card;
        card.MarkAsUsed(true);
        numberPaint.Paint = filledNumber;
        (emptyPanel.Active, shipPanel.Active) = (false, true);
        var ship = card.ShipData!;
        // The icon can arrive after the slot was destroyed or given another ship, and must not
        // replace the newer picture then.
        ResourcesManager.ItemsIconsFactory.GetIconAsync(ship.template, sprite => { if (this.Exists() && ShipCard == card) icon.Sprite = sprite; });
        ShowRatings(ship);
        ShowShip();
    }

    /// <summary>If she has been sold since, she stays until the line is put together again.</summary>
    public void ShowShip()
    {
        if (UserProfile.Instance.GetShip(ShipId) is not { } ship) return;
        shipPower.Value = $"{UserProfile.Instance.CalcBuildPowerForMM(ship.id, MMGamemode.Client)}";
        captainSlot.Setup(ship.captain);
        amuletsList.Init(ship.id);
        notCrewEquippedContainer.Active = IsEquipmentNotEquipped;
    }

    void ShowRatings(ShipData ship)
    {
        var shares = ShipRatingCard.SharesOf(ShipRatingCard.ItemsOf(ship));
        // Bars and shares are paired by index, so this order has to match that of SharesOf. A
        // share of 0.8 stands at 0.4 when the tween's value is 0.5.
        Bar[] bars = [cannonRatingSlider, shootingRatingSlider, boardingRatingSlider, defenseRatingSlider];
        World.Tweens.Stop(this);
        Tween(0, 1, BarSeconds, way => { for (var i = 0; i < bars.Length; i++) bars[i].Value = shares[i] * way; }).Ease(Ease.InBack);
    }

    public void Clear()
    {
        // Leaving early matters for locked slots: LoadBuild clears them too, and going on would
        // show the empty panel on a locked place.
        if (ShipCard is not { } card) return;
        ShipCard = null;
        card.MarkAsUsed(false);
        numberPaint.Paint = emptyNumber;
        (emptyPanel.Active, shipPanel.Active) = (true, false);
        SetSelectState(false);
    }

    // ---- drag and drop

    void OnDragStarted(SceneObject? copy)
    {
        // The copy must get the card and its origin before Clear takes the card out of this slot.
        copy!.Get<ArmadaShipSlotInfo>()!.Init(ShipCard!, this);
        Clear();
    }

    void OnDrop(SceneObject? arriving)
    {
        SetupHighlight(false);
        // A ship dropped back on her own slot passes this test, because the start of the drag
        // emptied it, and she is simply set here again.
        if (arriving?.Get<ArmadaShipSlotInfo>() is not { } dragged || dragged.ShipCard == ShipCard) return;
        var from = dragged.InitiatedSlot;
        // The ship returns to the slot she came from. One from the shipyard has no such slot and
        // stays unplaced.
        if (IsLocked)
        {
            Tween(0, 1, ShakeSeconds, way => lockIcon.Rect.Offset = new(ShakeWidth * MathF.Sin(way * 3 * MathF.Tau) * (1 - way), 0));
            from?.SetShipCard(dragged.ShipCard);
            return;
        }
        // Swaps the two ships: A from slot 1 dropped on B in slot 3 puts B into 1 and A into 3. B
        // must be cleared before she is set again, or she would end up marked as free. Take comes
        // last, so its event finds both in place.
        var former = ShipCard;
        Clear();
        if (former != null) from?.SetShipCard(former);
        Take(dragged.ShipCard);
    }

    /// <summary>Same effect as if the player had dragged the ship here.</summary>
    public void Take(ShipCardForArmada card)
    {
        SetShipCard(card);
        onShipSet?.Invoke(this);
    }

    public void OnClick() => onPress?.Invoke(this);

    // ---- appearance

    public void SetSelectState(bool value) => IsSelected = selectContainer.Active = value;
    public void SetupHighlight(bool value) => highlight.Active = value && !IsLocked;
    public void SetInteractable(bool value) => (baseCanvasGroup.Interactable, baseCanvasGroup.Alpha) = (value, value ? 1 : 0.5f);
}
