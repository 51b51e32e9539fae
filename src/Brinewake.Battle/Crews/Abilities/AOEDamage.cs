/*
 * Gives a counted crew ability the blast zone read from "aoe_zone", and lets loading succeed only
 * when TryApply does.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class AOEDamage(AbstractBaseAbilityTemplate template) : CountedCrewAbility(template)
{
    public AOEZone AOEZone { get; private set; } = null!;
    public override int Precedence => 1;
    public override AOEZone? Blast => AOEZone;
    public override bool TryLoad() => TryApply();
    protected override void Read(AbilityValues values) => AOEZone = values.Zone("aoe_zone");
}
