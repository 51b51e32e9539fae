/*
 * Sorts the side guns once by position, then passes each activation or deactivation on to all of
 * them.
 */
namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>The guns in the ship's sides.</summary>
public sealed class SideCannonsContainer : BaseAbilityVisualLogic
{
    const int OffsetMult = 4;

    public SideCannon[] cannons = [];
    public float enemyAdditionalOffset;

    protected override void OnCreated() => cannons = [.. cannons.OrderByDescending(cannon => cannon.Object.Position.Z)];

    public void Activate(SideCannon.Settings settings)
    {
        for (var i = 0; i < cannons.Length; i++)
        {
            // With four guns the offsets are 8, 4, 0 and -4, so the gun with the greatest Z gets
            // the highest.
            cannons[i].Activate(settings, OffsetMult * (cannons.Length / 2 - i));
            if (!settings.targetShipModel.Ship.IsEnemy) cannons[i].Object.Position += enemyAdditionalOffset * Vector3.UnitZ;
        }
    }

    public void Deactivate()
    {
        foreach (var cannon in cannons) cannon.Deactivate(true);
    }
}
