/*
 * Reports projectiles as they enter a capsule around the ship, and fades and flashes the visible
 * shield. Init fits both to the hull. Launch events fill a list of projectiles, which each step
 * compares with the capsule; what happens to one that enters is up to the listeners of
 * onProjectileEnter.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>The glowing shield around a ship, with the volume in which it reflects shots.</summary>
public sealed class ReflectCollider : Component
{
    /// <summary>Its object is rotated, so that the capsule lies along the ship.</summary>
    public required CapsuleVolume collider;
    public required SceneObject effectTransform;
    public required Model meshRenderer;
    public float heightMultiplier = 1, additionalRadius;
    public float enableTime = 0.5f, disableTime = 0.5f, hitTime = 0.1f, hitFlash = 0.3f;

    readonly List<AbstractProjectile> flying = [];
    /// <summary>
    /// Those found touching the capsule at the last check. It makes an entry count once, while a
    /// projectile that has left can be reported again.
    /// </summary>
    readonly HashSet<AbstractProjectile> inside = [];

    public event Action<AbstractProjectile>? onProjectileEnter;

    public void Init(ShipObject ship)
    {
        // A side offset of -3 with an additionalRadius of 0.5 gives a radius of 3.5, and so an
        // effect scale of 7.
        var (box, radius) = (ship.shipCollider, MathF.Abs(ship.RightSideOffset.X) + additionalRadius);
        (collider.Height, collider.Radius) = (box.Size.Z * heightMultiplier, radius);
        collider.Object.WorldPosition = effectTransform.WorldPosition = Vector3.Transform(box.Centre, box.Object.ToWorld);
        effectTransform.Scale = new(2 * radius);
    }

    protected override void OnCreated() => this.Listen(BattleEvents.ProjectileLaunched, OnProjectileLaunched);

    void OnProjectileLaunched(object? data)
    {
        // The check keeps a projectile that is launched again from being listed twice.
        if (data is ProjectileLaunchData { projectile: var projectile } && !flying.Contains(projectile)) flying.Add(projectile);
    }

    protected override void OnStep(float seconds)
    {
        // Moves the projectiles first, so that the test below uses their positions of this step.
        AbstractProjectile.MoveAll();
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var projectile = flying[i];
            if (!projectile.Exists() || !projectile.IsLaunched)
            {
                // A finished projectile leaves both collections, so that it counts as a new entry
                // if the same object is launched again.
                flying.RemoveAt(i);
                inside.Remove(projectile);
            }
            else if (!collider.Touches(projectile.Position, projectile.Radius)) inside.Remove(projectile);
            else if (inside.Add(projectile)) onProjectileEnter?.Invoke(projectile);
        }
    }

    public void EnableShield()
    {
        Object.Active = true;
        Fade(0, 1, enableTime);
    }

    /// <summary>The shield still reflects shots until it has faded out.</summary>
    public void DisableShield()
    {
        if (Object.Active) Fade(1, 0, disableTime).InSteps().Then(() => Object.Active = false);
    }

    /// <summary>
    /// The second loop runs backwards, so the flash returns to 0.
    /// </summary>
    public void OnHit() => Tween(0, hitFlash, hitTime, value => meshRenderer.Values[ShipRenderer.PROPERTY_HIT] = value).Loops(2, back: true);

    Tween Fade(float from, float to, float seconds) => Tween(from, to, seconds, share => meshRenderer.Colour = Colour.White.Faded(share));
}
