/*
 * Carries the sweep distance. Flamethrower asks TryApply when it attacks and picks the wide attack
 * state if no pierce attack is active.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>The flame sweeps along the deck.</summary>
public sealed class Crematory(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    public int Distance { get; private set; }
    protected override void Read(AbilityValues values) => Distance = values.Int("distance");
    public override string[] GetValuesForLocalization() => [.. base.GetValuesForLocalization(), AbilityValues.Shown(Distance)];
}
