/*
 * Joins a shot counter, a huge hole on a hull hit and a ship damage bonus. TryApply alone asks the
 * counter; OnHull and GetShipBonusDamage act whenever they are called.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>Every n-th shot makes a huge hole, starting with the first.</summary>
public sealed class HeavyCannonball : WeaponBattleAbility
{
    readonly ShotCounter counter;
    readonly DataParameter shipDamageBonus;

    public HeavyCannonball(AbstractBaseAbilityTemplate template) : base(template)
    {
        // The counter gets no Reset here, unlike in CountedWeaponAbility, whose first shots wait
        // for the cooldown.
        var values = new AbilityValues(template.value1);
        (counter, shipDamageBonus) = (new(values.Int("cooldown")), values.Parameter("ship_bonus_damage"));
    }

    public bool TryApply() => counter.TryApply();

    /// <summary>
    /// The cast throws for a shot that is not a CannonAttack.
    /// </summary>
    public override void OnHull(AbstractAttack shot, GraphNode place, float hullDamage) =>
        BattleLogic.CreateHugeHole((CannonAttack)shot, hullDamage);

    public float GetShipBonusDamage() => shipDamageBonus.ShareOf(weapon.GetShipDamage(0));
    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(counter.Cooldown), shipDamageBonus.GetString()];
}
