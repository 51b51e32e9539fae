/*
 * Flies a hook to a point on the other hull, stretches the rope behind it and reports its arrival
 * once. Launch chooses the point and keeps it in the target's local space; OnStep converts it back
 * on each step, so the hook homes in on a moving ship and follows it after the hit. If onCollide
 * is set, SweepItems also checks the stretch covered in each step for equipment and sailors.
 */
using Line = Brinewake.Engine.Space.Line;

namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>A grappling hook with its rope. After a hit, it stays attached to the other hull.</summary>
public sealed class BoardingHookRope : Component
{
    /// <summary>
    /// A missed hook flies to its end point like any other; only its arrival differs, by the effect
    /// played, the hidden rope and the end of the item sweep. Without onCollide, no items are
    /// checked.
    /// </summary>
    public readonly record struct LaunchSettings(bool missed, bool nearestSide, bool randomPoint, Action<AbstractEquipment>? onCollide);

    public required SceneObject projectile, ropeBeginAnchor;
    public required Line rope;
    public float speed = 20;
    public required BoxVolume projectileCollider;
    public Effect? shootEffect, projectileFlightEffect, projectileHitEffect, projectileMissEffect;

    /// <summary>
    /// Models already reported since the last launch, so that one touched during several steps
    /// triggers onCollide only once.
    /// </summary>
    readonly HashSet<EquipmentVisualizationModel> checkedColliders = [];
    Vector3 endPoint, previousPosition;
    ShipObject? target;
    LaunchSettings settings;
    /// <summary>
    /// After the first launch lauched stays true, which lets the hook follow the ship once it is
    /// attached. hitTarget separates flight from attachment.
    /// </summary>
    bool lauched, hitTarget;

    public event Action? onCollided;

    public void Launch(ShipObject targetShipModel, LaunchSettings settings)
    {
        checkedColliders.Clear();
        (target, this.settings, hitTarget) = (targetShipModel, settings, false);
        // FindEndPoint reads the settings, so they must be stored before this call.
        endPoint = target.Object.ToLocal(FindEndPoint(target));
        rope.Object.Active = lauched = true;
        StretchRope();
        Play(shootEffect);
        Play(projectileFlightEffect);
    }

    static void Play(Effect? effect)
    {
        if (effect == null) return;
        effect.Object.Active = true;
        effect.Play();
    }

    Vector3 FindEndPoint(ShipObject ship)
    {
        // With nearestSide, an enemy ship is hit on its left and the player's on its right;
        // without it, the sides are swapped.
        var side = HullAim.Side(ship, left: ship.Ship.IsEnemy == settings.nearestSide);
        var from = projectile.WorldPosition;
        if (!settings.randomPoint) return HullAim.NearestEdge(side, from);
        // Keeps living sailors with a model who stand on their own ship's deck or have no graph
        // node; those on the other deck are left out.
        var crew = ship.Ship.Crew.Where(sailor => sailor is { TotalHp: > 0, Model: not null }
            && (sailor.GraphNode == null || sailor.GraphNode.CurrentNode.OnPlayerShip != ship.Ship.IsEnemy)).ToList();
        World.Random.Engine.Shuffle(crew);
        foreach (var sailor in crew)
        {
            var along = Numbers.Unit(sailor.Model!.Object.WorldPosition - from);
            // The hook ends where the line towards the sailor meets a side box, not at the sailor
            // himself. If the line misses all boxes, the next sailor is tried.
            foreach (var box in side) if (box.Sweep(from, along, 1000, 0.5f) is { } way) return from + along * way;
        }
        // Reached when no sailor gave a point. A random spot on top of a side box is used, or zero
        // if the hull has no side boxes.
        return side.Length == 0 ? Vector3.Zero : RandomTop(World.Random.Engine.Pick(side));
    }

    Vector3 RandomTop(BoxVolume box)
    {
        var (half, chance) = (box.Size / 2, World.Random.Engine);
        return Vector3.Transform(new(chance.Range(-half.X, half.X), half.Y, chance.Range(-half.Z, half.Z)), box.Object.ToWorld);
    }

    protected override void OnStep(float seconds)
    {
        if (!lauched || !target.Exists()) return;
        previousPosition = projectile.WorldPosition;
        var end = Vector3.Transform(endPoint, target.Object.ToWorld);
        var way = end - previousPosition;
        var step = speed * seconds;
        // Landing exactly on the end avoids overshooting, and also avoids normalising a vector of
        // length zero. At speed 20 a step of 0.02 seconds covers 0.4, so a hook 0.3 away arrives
        // at once.
        projectile.WorldPosition = way.Length() <= step ? end : previousPosition + Vector3.Normalize(way) * step;
        StretchRope();
        // An attached hook only follows the ship; turning it along those tiny movements would make it spin.
        if (!hitTarget && way.LengthSquared() > 1e-8f) projectile.WorldRotation = Turning.Along(target.Ship.IsEnemy ? -way : way);
        if (!hitTarget && Vector3.Distance(projectile.WorldPosition, end) <= 0.001f)
        {
            // Set before the event is raised, so that arrival is handled once per launch.
            hitTarget = true;
            Strike();
            onCollided?.Invoke();
        }
        // One that missed has fallen into the water.
        if (settings.onCollide != null && !(hitTarget && settings.missed) && !BattleLogic.Instance.IsBattleEnded) SweepItems();
    }

    void Strike()
    {
        rope.Object.Active = !settings.missed;
        Play(settings.missed ? projectileMissEffect : projectileHitEffect);
        if (projectileFlightEffect == null) return;
        projectileFlightEffect.Stop();
        projectileFlightEffect.Object.Active = false;
    }

    /// <summary>Most hooks end at the near rail, so they catch hardly anybody in flight, but later those who pass them.</summary>
    void SweepItems()
    {
        // The sweep runs from the new position back to the previous one. Testing the whole stretch
        // keeps a fast hook from jumping over a collider between two steps.
        var back = previousPosition - projectile.WorldPosition;
        // The radius is a quarter of the box's diagonal: a box of 1 by 2 by 2 has a diagonal of 3
        // and gives 0.75.
        var (length, along, radius) = (back.Length(), Numbers.Unit(back), projectileCollider.Size.Length() / 4);
        var models = EquipmentVisualizationModel.All;
        // A hit can add or remove models.
        for (var i = 0; i < models.Count; i++)
            if (models[i] is { HasItem: true, normalModelCollider: { Running: true } collider } model && !checkedColliders.Contains(model)
                && !IsLeaping(model.AbstractItem) && collider.Sweep(projectile.WorldPosition, along, length, radius) != null)
            {
                checkedColliders.Add(model);
                settings.onCollide!(model.AbstractItem);
            }
    }

    /// <summary>Stunned on his way between the ships, a sailor would suddenly be on deck.</summary>
    static bool IsLeaping(AbstractEquipment item) => item is Crew { CurrentState.IsCrossing: true };

    void StretchRope()
    {
        // The points are in the rope's local space and both ends move, so they are rebuilt after
        // each movement.
        rope.Points.Clear();
        rope.Points.Add(rope.Object.ToLocal(ropeBeginAnchor.WorldPosition));
        rope.Points.Add(rope.Object.ToLocal(projectile.WorldPosition));
    }
}
