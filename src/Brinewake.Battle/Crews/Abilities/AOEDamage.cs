namespace Brinewake.Battle.Crews.Abilities;

public sealed class AOEDamage(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public AOEZone AOEZone { get; private set; } = null!;
    protected override void Read(AbilityValues values) => AOEZone = values.Zone("aoe_zone");
}
