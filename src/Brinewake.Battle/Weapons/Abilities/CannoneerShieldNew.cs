/*
 * Changes damage by damage_mod when it passes two optional filters, one on the damage type and one
 * on the template id of its owner. Damage that fails either filter is returned unchanged.
 */
namespace Brinewake.Battle.Weapons.Abilities;

/// <summary>Reduces the damage to sailors who serve the gun.</summary>
public sealed class CannoneerShieldNew : WeaponBattleAbility
{
    readonly DamageType[] damages;
    readonly string[] damageOwners;
    readonly DataParameter damageMod;

    public CannoneerShieldNew(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (damages, damageOwners, damageMod) =
            (values.Enums<DamageType>("damages", true), values.List("damagers", isOptional: true), values.Parameter("damage_mod"));
    }

    public float TryApply(float damage, DamageType damageType, AbstractEquipment? damageOwner)
    {
        // An empty list accepts every type.
        if (damages.Length > 0 && !damages.Contains(damageType)) return damage;
        // Damage without an owner skips this filter, even when damagers are listed.
        if (damageOwner != null && damageOwners.Length > 0 && !damageOwners.Contains(damageOwner.TemplateId)) return damage;
        return ApplyDamageMod(damage);
    }

    /// <summary>
    /// Reductions are negative: a percent value of -0.25 turns 40 into 30, while a flat -50 turns
    /// 40 into 0, the floor of that branch.
    /// </summary>
    public float ApplyDamageMod(float damage) => damageMod.IsValuePercent ? damage * (1 + damageMod.Get()) : MathF.Max(0, damage + damageMod.Get());
    public override string[] GetValuesForLocalization() => [damageMod.GetString()];
}
