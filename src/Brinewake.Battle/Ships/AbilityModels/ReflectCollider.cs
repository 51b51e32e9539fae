namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>The glowing shield around a ship, with the volume in which it reflects shots.</summary>
public sealed class ReflectCollider : Component
{
    /// <summary>Its object is rotated, so that the capsule lies along the ship.</summary>
    public required CapsuleVolume collider;
    public required SceneObject effectTransform;
    public required Model meshRenderer;
    public float heightMultiplier = 1, additionalRadius;
    public float textureValueMax = 0.2f, textureValueHit = 0.3f, powerValueMax = 1.5f;
    public float enableTime = 0.5f, disableTime = 0.5f, hitTime = 0.1f;

    readonly List<AbstractProjectile> flying = [];
    readonly HashSet<AbstractProjectile> inside = [];

    public event Action<AbstractProjectile>? onProjectileEnter;

    public void Init(ShipObject ship)
    {
        var (box, radius) = (ship.shipCollider, MathF.Abs(ship.RightSideOffset.X) + additionalRadius);
        (collider.Height, collider.Radius) = (box.Size.Z * heightMultiplier, radius);
        collider.Object.WorldPosition = effectTransform.WorldPosition = Vector3.Transform(box.Centre, box.Object.ToWorld);
        effectTransform.Scale = new(2 * radius);
    }

    protected override void OnCreated() => this.Listen(BattleEvents.ProjectileLaunched, OnProjectileLaunched);

    void OnProjectileLaunched(object? data)
    {
        if (data is ProjectileLaunchData { projectile: var projectile } && !flying.Contains(projectile)) flying.Add(projectile);
    }

    protected override void OnStep(float seconds)
    {
        AbstractProjectile.MoveAll();
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var projectile = flying[i];
            if (!projectile.Exists() || !projectile.IsLaunched)
            {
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
        Animate("_DissolveValue", 1, 0.6f, enableTime);
        Animate("_PowerValue", 9, powerValueMax, enableTime);
        Animate("_TextureValue", 0.01f, textureValueMax, enableTime * 0.5f);
    }

    /// <summary>The shield still reflects shots until it has faded out.</summary>
    public void DisableShield()
    {
        if (!Object.Active) return;
        Animate("_TextureValue", 0.01f, textureValueMax, disableTime);
        Animate("_DissolveValue", 0.6f, 1, disableTime).InSteps().Then(() => Object.Active = false);
    }

    public void OnHit() => Animate("_TextureValue", 0.01f, textureValueHit, hitTime).Loops(2, true);

    Tween Animate(string name, float from, float to, float seconds) => Tween(from, to, seconds, now => meshRenderer.Values[name] = now);
}
