namespace Brinewake.Battle.Weapons.Abilities;

public sealed class FragCannonball(AbstractBaseAbilityTemplate template) : CountedWeaponAbility(template)
{
    public AOEZone AOEZone { get; private set; } = null!;
    protected override void Read(AbilityValues values) => AOEZone = values.Zone("aoe");
    public override string[] GetValuesForLocalization() => [.. base.GetValuesForLocalization(), AbilityValues.WholePercent(AOEZone.damageInfo.First().Value[0])];
}
