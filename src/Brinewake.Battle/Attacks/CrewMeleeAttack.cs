/*
 * Resolves a sailor's blow against one opponent: a gun may take the hit for the target, then the
 * damage is calculated for whichever item is struck.
 */
namespace Brinewake.Battle.Attacks;

public sealed class CrewMeleeAttack : AbstractAttack
{
    public CrewMeleeAttack() => DamageTags = [DamageTag.Melee];

    public CrewNode crewNode = null!, targetNode = null!;

    public override bool IsMiss => false;
    public override AbstractItemNode? TargetUnitNode => targetNode;
    public override float GetDamage(AbstractEquipment target) => crewNode.crew.GetMeleeAttackDamage(target);

    public override void Perform(AttackResult result)
    {
        var attacker = crewNode.crew;
        var target = TryChangeTarget(targetNode.Item);
        // Headshot is tried only if a sailor is still the target after redirection. It replaces
        // the amount by his total health, without multiplier or resistance, though protection in
        // HandleEquipmentDamage can still lower it.
        var damage = target is Crew && attacker.GetBattleAbility<Headshot>()?.TryApply(Headshot.AttackType.Melee) == true
            ? target.TotalHp : damageMultiplier * ResistedDamage(target, GetDamage(target));
        HandleEquipmentDamage(target, damage, result, new AttackSource(crewNode.CurrentNode.Position, AttackSourceType.Sailor));
    }
}
