/*
 * Answers a melee blow by healing the sailor for a share of his own total HP, not of the damage,
 * and dealing the returned amount to the attacker. Crew does not call OnWounded for a destroyed
 * sailor.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class VampiricDefense(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly DataParameter healthRestoration = new AbilityValues(template.value1).Parameter("heal");

    public override void OnWounded(DamageInfo info) => TryApply(info);

    public void TryApply(DamageInfo damageInfo)
    {
        // The answer has the type Vampiric, which this test rejects, so two sailors with the
        // ability do not answer each other endlessly.
        if (damageInfo.type != DamageType.Melee || damageInfo.damage == 0 || damageInfo.damager is not { } attacker) return;
        var restored = -crew.ApplyDamage(new DamageInfo(-healthRestoration.ShareOf(crew.TotalHp), DamageType.Heal, crew));
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = restored,
            damageType = DamageType.Vampiric,
            targets = [attacker.GraphNode],
            owner = Node,
            targetShip = BattleLogic.OpponentOf(attacker.GraphNode.isPlayer),
        });
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.PercentOrNumber(healthRestoration)];
}
