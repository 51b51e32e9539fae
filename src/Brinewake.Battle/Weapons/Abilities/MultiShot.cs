/*
 * Supplies the number of cannonballs for a counted shot; the base's counter decides which shots
 * qualify.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class MultiShot(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    public int CannonballCount { get; private set; }
    protected override void Read(AbilityValues values) => CannonballCount = values.Int("shots");
    public override string[] GetValuesForLocalization() => [.. base.GetValuesForLocalization(), AbilityValues.Shown(CannonballCount)];
}
