/*
 * Turns battle events into rising numbers. Damage has to pass a threshold and then either joins a
 * recent number nearby or gets its own, while repairs are summed per ship until they are worth
 * showing. Both end in Show, which takes an inactive indicator from the list or makes one, and
 * MakeRoom then pushes overlapping numbers upwards.
 */
namespace Brinewake.Battle.Hud;

/// <summary>Shows the damage of heavy hits and the repairs of the hull as rising numbers. A volley becomes a few large ones.</summary>
public sealed class DamageNumbers : Component
{
    /// <summary>
    /// Smaller amounts are not shown, or numbers from fast guns, repairs and crowded melees would cover the fight. Shares are relative to the hull's
    /// health.
    /// </summary>
    public float smallestDamage = 12, smallestDamageShare = 0.015f, smallestRepair = 0.04f;
    public required Template<DamageIndicator> indicator;

    readonly List<DamageIndicator> shown = [];
    readonly Dictionary<Ship, float> repaired = [];

    protected override void OnCreated()
    {
        // The sums are kept per ship, so those of the previous battle are dropped here.
        this.Listen(GlobalEvents.BattleStarted, repaired.Clear);
        this.ListenInEachBattle(BattleEvents.ShipReceivedDamageByType, OnDamage);
        this.ListenInEachBattle(BattleEvents.ShipHealthRepaired, OnRepair);
    }

    void OnDamage(object? data)
    {
        if (data is not AttackResult { attackType: not (AttackType.Repair or AttackType.RepairExact or AttackType.RepairHull or AttackType.BattleEnd) } result) return;
        // With the defaults a hull of 2000 needs 30 damage and one of 500 needs 12, while a
        // critical hit needs only 1. Each hit is tested alone, before it can join a number.
        var smallest = result.isCritical ? 1 : MathF.Max(smallestDamage, smallestDamageShare * result.target.TotalHp);
        if (result.InflictedDamage < smallest) return;
        var item = result.damagePerSlot.Count > 0 ? result.damagePerSlot.GetAt(0).Key : null;
        var place = item?.Model is { } model && model.Exists() ? model.AimTargetPoint.WorldPosition : HullSide(result.target);
        if (shown.Find(number => number.CanAdd(result.target, place)) is { } same)
        {
            same.Add(result.InflictedDamage, result.isCritical);
            // A critical hit can enlarge the number, so its neighbours are checked again.
            MakeRoom(same);
        }
        else Show(result.InflictedDamage, result.isCritical, result.target, place);
    }

    void OnRepair(object? data)
    {
        if (data is not (Crew sailor, Ship ship, float amount)) return;
        repaired[ship] = repaired.GetValueOrDefault(ship) + amount;
        // At the default share a hull of 1000 needs 40: repairs of 15 show nothing twice, then the
        // third shows 45 and the sum starts again from zero.
        if (repaired[ship] < smallestRepair * ship.TotalHp) return;
        // The minus sign makes the indicator display a repair.
        Show(-repaired[ship], false, ship, sailor.Model is { } model && model.Exists() ? model.AimTargetPoint.WorldPosition : HullSide(ship));
        repaired[ship] = 0;
    }

    Vector3 HullSide(Ship ship)
    {
        var model = ship.shipObject!;
        var side = ship.IsEnemy ? model.leftSidePoint : model.rightSidePoint;
        // The random offset along the ship keeps numbers without a target point from all starting
        // at the same spot.
        return side.WorldPosition + World.Random.Effects.Range(-2f, 2f) * model.Object.Forward;
    }

    void Show(float damage, bool isCritical, Ship ship, Vector3 place)
    {
        if (!CameraManager.DoesInstanceExist()) return;
        var number = shown.Find(other => !other.Object.Active) ?? Make();
        number.Init(MathF.Round(damage), 0, isCritical);
        // Must precede MakeRoom, which compares screen positions that are only set here.
        number.Attach(ship, place);
        MakeRoom(number);
    }

    /// <summary>A number that moves up also pushes those above it.</summary>
    void MakeRoom(DamageIndicator number)
    {
        var placed = new List<DamageIndicator> { number };
        foreach (var other in shown.Where(other => other != number && other.Object.Active && other.GetTopPosition() > number.GetBottomPosition())
            .OrderBy(other => other.GetBottomPosition()).ToArray())
        {
            // Going from the bottom up, each number is checked against all those already placed,
            // including their new shifts. A further check replaces a shift only if it needs more
            // room.
            foreach (var lower in placed) if (IsInColumnOf(lower, other)) other.CheckIntersection(lower);
            placed.Add(other);
        }
    }

    /// <summary>
    /// Widths of 80 and 60 overlap when the offsets are less than 70 apart.
    /// </summary>
    static bool IsInColumnOf(DamageIndicator one, DamageIndicator other) =>
        MathF.Abs(other.Rect.Offset.X - one.Rect.Offset.X) < (other.Rect.Size.X + one.Rect.Size.X) / 2;

    DamageIndicator Make()
    {
        var number = indicator.Copy(Object);
        shown.Add(number);
        return number;
    }
}
