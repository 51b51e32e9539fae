/*
 * Supplies the additional shots of a series; AntiProjectileCannon starts that series when TryApply
 * succeeds.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class AntiProjectileSeries(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    public DataParameter ShotsIncrease { get; private set; } = null!;
    /// <summary>
    /// Leaves out the base's reset, so only the one in the base constructor happens.
    /// </summary>
    protected override void OnInit() { }
    protected override void Read(AbilityValues values) => ShotsIncrease = values.Parameter("additional_shots");
    public override string[] GetValuesForLocalization() => [.. base.GetValuesForLocalization(), ShotsIncrease.GetString()];
}
