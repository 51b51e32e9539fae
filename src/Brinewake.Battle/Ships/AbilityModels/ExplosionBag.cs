namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>A powder bag on one side of the hull.</summary>
public sealed class ExplosionBag : Component
{
    public enum Side { Left, Right }

    public required Effect explosionEffect;
    public required SceneObject bag;
    public Side side;

    public Side ShipSide => side;

    public void Explode()
    {
        bag.Active = false;
        explosionEffect.Object.Active = true;
        explosionEffect.Play();
    }
}
