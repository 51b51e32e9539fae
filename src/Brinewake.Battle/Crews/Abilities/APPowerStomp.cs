/*
 * Adds damage to the area stun of APStunArea, whose Apply calls ApplyFor for each enemy in range.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class APPowerStomp(AbstractBaseAbilityTemplate template) : APStunArea(template)
{
    DataParameter damage = null!;

    protected override void ReadParameters(AbilityValues values)
    {
        base.ReadParameters(values);
        damage = values.Parameter("damage");
    }

    protected override void ApplyFor(CrewNode node)
    {
        base.ApplyFor(node);
        // Damage is a share of the victim's total health, and it also hits those the target filter
        // spares from the stun.
        Hit(node, damage.ShareOf(node.crew.TotalHp), crew.MeleeDamageType, DamageTag.Melee);
    }

    public override DataParameter? GetParameter(string paramName) => paramName == "damage" ? damage : base.GetParameter(paramName);
    public override string[] GetValuesForLocalization() => [.. base.GetValuesForLocalization(), damage.GetString()];
}
