/*
 * Gives counted shots a blast. TryLoad asks the counter, while Blast returns the zone without
 * checking it.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class FragCannonball(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    public AOEZone AOEZone { get; private set; } = null!;
    public override int Precedence => 4;
    public override AOEZone? Blast => AOEZone;
    public override bool TryLoad() => TryApply();
    protected override void Read(AbilityValues values) => AOEZone = values.Zone("aoe");
    /// <summary>
    /// Shows the first damage entry, so the zone needs at least one that has a value.
    /// </summary>
    public override string[] GetValuesForLocalization() =>
        [.. base.GetValuesForLocalization(), AbilityValues.WholePercent(AOEZone.damageInfo.First().Value[0])];
}
