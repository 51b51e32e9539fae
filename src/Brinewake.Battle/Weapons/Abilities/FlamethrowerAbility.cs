/*
 * Holds the jet's parameters from value1; Flamethrower copies them in AfterInit and throws if this
 * ability is absent.
 */
namespace Brinewake.Battle.Weapons.Abilities;

public sealed class FlamethrowerAbility : WeaponBattleAbility
{
    public FlamethrowerAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (AttackTime, AttackDistance, FireSpeed) = (values.Float("attack_time"), values.Float("attack_distance"), values.Float("fire_speed"));
    }

    /// <summary>
    /// A change made after that copy does not reach the gun's own value.
    /// </summary>
    public float AttackTime { get; set; }
    public float AttackDistance { get; set; }
    public float FireSpeed { get; set; }
}
