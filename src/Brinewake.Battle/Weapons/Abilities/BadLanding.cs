/*
 * On a lucky roll, sets off a bone explosion made from value2 on the crew member, then attacks
 * that same crew member. TryApply reports whether this happened.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>Skeletons shot over to the enemy ship may fall apart on landing.</summary>
public sealed class BadLanding(AbstractBaseAbilityTemplate template) : WeaponBattleAbility(template)
{
    readonly float chance = Utils.ParseFloat(template.value1);

    public bool TryApply(Crew crew)
    {
        if (!Luck.Strikes(chance)) return false;
        // The cast requires value2 to name a BoneExplosion.
        var explosion = (BoneExplosion)crew.CreateAbilityFromTemplate(template.value2);
        explosion.Init(crew.BattleLogic, crew.GraphNode.isPlayer);
        explosion.SetCrew(crew);
        explosion.Apply();
        var node = crew.GraphNode;
        // The health is read after the explosion and doubled, so 30 remaining gives 60 damage. The
        // victim's own node is the owner.
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            owner = node,
            targets = [node],
            damage = 2 * crew.CurrentHp,
            damageType = DamageType.Explosion,
            targetShip = BattleLogic.ShipAt(node.CurrentNode),
        });
        return true;
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(chance)];
}
