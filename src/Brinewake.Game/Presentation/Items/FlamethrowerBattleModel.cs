/*
 * Holds the weapon's flame, which may be null and which DisableFire clears.
 */
namespace Brinewake.Presentation.Items;

public sealed class FlamethrowerBattleModel : WeaponBattleModel
{
    public FlamethrowerFire? Flame { get; private set; }
    public void DisableFire() => Flame = null;
}
