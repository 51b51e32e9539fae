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
        var damage = target is Crew && attacker.GetBattleAbility<Headshot>() is { } headshot && headshot.TryApply(Headshot.AttackType.Melee)
            ? target.TotalHp : damageMultiplier * ResistedDamage(target, GetDamage(target));
        HandleEquipmentDamage(target, damage, result, new AttackSource(crewNode.CurrentNode.Position, AttackSourceType.Sailor));
        if (attacker.GetBattleAbility<InstantReload>() is { } reload && reload.TryApply(result)) reload.Activate();
    }
}
