/*
 * Passes a sailor's ranged damage, damage modifiers and blast radius on to his KamikazeAbility, in
 * place of the usual stats.
 */
namespace Brinewake.Battle.Crews;

/// <summary>A sailor whose only shot is himself: all his damage comes from the explosion.</summary>
public sealed class Kamikaze(Slot? slot, CrewData data, ItemUpgradeInfo? upgrades) : Crew(slot, data, upgrades)
{
    KamikazeAbility ability = null!;

    protected override void InternalInit(AbstractEquipmentData data)
    {
        base.InternalInit(data);
        // The base call creates the abilities, so the search has to follow it. The template must
        // list a KamikazeAbility, because the overrides use the field unchecked.
        ability = GetBattleAbility<KamikazeAbility>()!;
    }

    public override float GetRangeAttackDamage(AbstractEquipment target) => ability.GetDamage(target);
    public override void IncreaseDamage(DataParameter mod) => ability.IncreaseDamage(mod);
    public override void DecreaseDamage(DataParameter mod) => ability.DecreaseDamage(mod);
    public override DynamicParameter? GetParameter(Parameter parameter) =>
        parameter == Parameter.AoeRadius ? new(ability.Radius, false, false) : base.GetParameter(parameter);
}
