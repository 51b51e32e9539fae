/*
 * Heals the sailor when he kills with a melee attack, unless the victim's template id is on the
 * list of exceptions.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class CannibalAbility : CrewBattleAbility
{
    readonly DataParameter hpRestore;
    readonly string[] unedibleIds;

    public CannibalAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (hpRestore, unedibleIds) = (values.Parameter("hp_restore"), values.List("unedible", isOptional: true));
    }

    public override void OnKill(AbstractAttack attack, AbstractEquipment killed, AttackResult result)
    {
        if (CanByApplied(attack, killed)) Apply(crew);
    }

    public bool CanByApplied(AbstractAttack attack, AbstractEquipment target) =>
        attack.damageType == DamageType.Melee && !unedibleIds.Contains(target.TemplateId);
    /// <summary>
    /// Healing travels as negative damage of type Heal, and its share is taken of the total health,
    /// not of what is left.
    /// </summary>
    public void Apply(Crew unit) => unit.ApplyDamage(new DamageInfo(-hpRestore.ShareOf(unit.TotalHp), DamageType.Heal, unit));
}
