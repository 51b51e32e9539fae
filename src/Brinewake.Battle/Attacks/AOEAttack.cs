/*
 * Describes an area attack whose zone, centre and damage function are filled in by its creator
 * before Perform hands them to PerformAOE. The owner must be set too, since the source of the
 * attack is taken from its position and item.
 */
namespace Brinewake.Battle.Attacks;

public sealed class AOEAttack : AbstractAttack
{
    public AOEAttack() => DamageTags = [DamageTag.Melee];

    public AOEZone? aoeZone;
    public Vector2 centerCoords;
    public AttackPattern attackPattern;
    /// <summary>
    /// Deals no damage until it is replaced.
    /// </summary>
    public Func<AbstractEquipment, float> damageFunc = _ => 0;

    public override bool IsMiss => false;
    public override float GetDamage(AbstractEquipment target) => damageFunc(target);

    public override void Perform(AttackResult result)
    {
        var position = owner!.CurrentNode.Position;
        // Only sailors and weapons can be the source; any other item throws.
        var source = owner.Item switch
        {
            Crew => new AttackSource(position, AttackSourceType.Sailor),
            Weapon weapon => new AttackSource(position, weapon.template.weaponType),
            var item => throw new InvalidOperationException($"Неподдерживаемый тип предмета {item.Data.Type}"),
        };
        PerformAOE(aoeZone, centerCoords, null, null, result, source);
    }
}
