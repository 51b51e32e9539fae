/*
 * Holds one ship's preferred distance, last angle and tactic timers for the movement controller.
 * RecalculateFavoriteDistance derives the preference from both ships' equipment weights, while
 * ChangeTactic takes over the one stored in nextFavoriteDistance and sends an event about it.
 */
namespace Brinewake.Battle.Movement;

/// <summary>A ship's preferred distance, and how far it has turned.</summary>
public sealed class ShipMoveData
{
    public readonly bool isPlayer;
    public readonly Ship ship;
    public readonly BoxVolume? collider;
    public BattleDistance nextFavoriteDistance = BattleDistance.Low, favoriteDistance = BattleDistance.Low;
    public float lastAngle;
    public bool applyRotationToShip;
    public Action<ShipMoveData>? onTacticChangedVisualy;
    float changeTacticCooldown, changeTacticDelay;

    public ShipMoveData(Ship ship, bool isPlayer)
    {
        (this.ship, this.isPlayer) = (ship, isPlayer);
        applyRotationToShip = !ship.IsFort;
        if (ship.shipObject is not { } model) return;
        collider = model.Collider;
        // The captain may load later than the ship; the handler is then attached when he arrives.
        if (model.Captain != null) ListenToCaptain();
        else model.onCaptainLoaded += ListenToCaptain;
    }

    void ListenToCaptain() => ship.shipObject!.Captain!.onChangeTacticCommandExecuted += () =>
    {
        applyRotationToShip = true;
        onTacticChangedVisualy?.Invoke(this);
    };

    public void RecalculateFavoriteDistance(ShipMoveData opponent)
    {
        favoriteDistance = BattleDistance.Low;
        // A fort can neither sail away nor sink, so it is always stormed.
        if (!GameParameters.useTactics || ship.IsFort || opponent.ship.IsFort) return;
        var (far, near) = (ship.CalcFarEquipmentWeight(), ship.CalcNearEquipmentWeight());
        var (theirFar, theirNear) = (opponent.ship.CalcFarEquipmentWeight(), opponent.ship.CalcNearEquipmentWeight());
        // Far 5 against their far 3 and near 6 gives High, as this ship is stronger only at range.
        // Far 3 against their far 5 and near 2 gives Low. If far exceeds both or neither of their
        // weights, the ship's own heavier side decides.
        if (far > theirFar && far <= theirNear) favoriteDistance = BattleDistance.High;
        else if (far <= theirFar && far > theirNear) favoriteDistance = BattleDistance.Low;
        else favoriteDistance = far > near ? BattleDistance.High : BattleDistance.Low;
    }

    // ---- orders to change the distance

    public bool AllTimersAreEmpty => changeTacticCooldown <= 0 && changeTacticDelay <= 0;

    public void UpdateTimers(float nearDelay, float farDelay) =>
        changeTacticDelay = nextFavoriteDistance == BattleDistance.High ? farDelay : nearDelay;

    /// <summary>
    /// The timers run on below 0, which AllTimersAreEmpty accepts as empty.
    /// </summary>
    public void DecreaseTimers(float seconds)
    {
        changeTacticCooldown -= seconds;
        changeTacticDelay -= seconds;
    }

    public void ChangeTactic()
    {
        favoriteDistance = nextFavoriteDistance;
        changeTacticCooldown = GameParameters.tacticChangeCooldown;
        BattleEventManager.SendEvent(BattleEvents.ShipChangeTactics, this);
    }
}
