/*
 * Heals a sailor by a share of the damage he does to other sailors. Crew calls OnWounding with
 * positive damage; Apply then filters the target, heals him and passes the result to DamageManager
 * as a heal aimed at his own node.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class VampiricAttack : CrewBattleAbility
{
    readonly DataParameter healthRestoration;
    readonly string[] ignoreList;

    public VampiricAttack(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (healthRestoration, ignoreList) = (values.Parameter("heal"), values.List("ignore_list", ',', true));
    }

    public override void OnWounding(AbstractEquipment target, DamageInfo info) => Apply(target, info);

    /// <summary>Only damage to other sailors heals him, not his own healing.</summary>
    public void Apply(AbstractEquipment target, DamageInfo damageInfo)
    {
        if (damageInfo.damage <= 0 || target == crew || target is not Crew || Utils.FiltersCheck(target, ignoreList, false)) return;
        var restored = crew.ApplyDamage(new DamageInfo(-healthRestoration.ShareOf(damageInfo.damage), DamageType.Heal, crew));
        // The amount is what ApplyDamage returned, not the share asked for. MathF.Abs makes it
        // negative whatever the sign of that result, since negative damage stands for healing.
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = -MathF.Abs(restored),
            damageType = DamageType.Heal,
            targets = [Node],
            owner = Node,
            targetShip = BattleLogic.OpponentOf(Node.isPlayer),
        });
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.PercentOrNumber(healthRestoration)];
}
