/*
 * Sets off the powder bags on a hull, all together or one side only. The player's ship uses its
 * right side against the other ship, the enemy's its left.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

public sealed class ExplosionBagsContainer : BaseAbilityVisualLogic
{
    public ExplosionBag[] bags = [];

    public void Explode()
    {
        foreach (var bag in bags) bag.Explode();
    }

    /// <summary>Explodes the bags on the side facing the other ship.</summary>
    public void Explode(bool onPlayerShip) => Explode(onPlayerShip ? ExplosionBag.Side.Right : ExplosionBag.Side.Left);

    public void Explode(ExplosionBag.Side side)
    {
        foreach (var bag in bags) if (bag.ShipSide == side) bag.Explode();
    }
}
