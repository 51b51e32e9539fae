/*
 * Shows a hole that stays hidden until a first size is applied. Remaining damage picks the size
 * template, unless FixedSize has chosen one; at zero or below the object is destroyed in either
 * case.
 */
namespace Brinewake.Battle.Ships.Models;

/// <summary>A hole in the hull, sized by its remaining damage.</summary>
public sealed class ShipHoleBattleModel : Component
{
    public ShipHoleSettings settings = new();
    public required Model holeRenderer;
    /// <summary>The hole in the ship's side.</summary>
    public required SceneObject breach;

    ShipHoleSettings.HoleTemplate? currentHoleTemplate;
    bool sizeFixed;

    public ShipHoleSettings Settings => settings;

    protected override void OnCreated() => holeRenderer.Object.Active = breach.Active = false;
    /// <summary>
    /// ShipObject moves the breach under its own rotating part, so it would not go with this
    /// object.
    /// </summary>
    protected override void OnDestroyed() => breach.Destroy();

    public void FixedSize(ShipHoleSettings.Size size)
    {
        sizeFixed = true;
        Apply(settings.GetHoleTemplate(size));
    }

    public void OnRemainigDamageChanged(float damage)
    {
        if (damage <= 0) Object.Destroy();
        else if (!sizeFixed) Apply(settings.GetHoleTemplate(damage));
    }

    void Apply(ShipHoleSettings.HoleTemplate? template)
    {
        // Skipping an unchanged template keeps the random scale and mesh from jumping at each
        // change of damage.
        if (template == null || template == currentHoleTemplate) return;
        currentHoleTemplate = template;
        holeRenderer.Object.Scale = new(World.Random.Effects.Range(0.85f, 1.15f) * template.scale);
        // Halfway between full size and the hole's scale: 0.6 gives 0.8.
        breach.Scale = (Vector3.One + holeRenderer.Object.Scale) / 2;
        holeRenderer.Mesh = settings.GetRandomHoleTexture() is { } sprite ? sprite.Key : holeRenderer.Mesh;
        holeRenderer.Object.Active = breach.Active = true;
    }
}
