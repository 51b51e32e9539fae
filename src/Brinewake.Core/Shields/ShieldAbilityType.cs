/*
 * Lists the shield abilities by text name; Makes adds the name of an ability class, here for the
 * two parameter modifiers.
 */
namespace Brinewake.Core.Shields;

public enum ShieldAbilityType
{
    [Name("param_mod"), Makes("ParamModAbility")] ParamMod,
    [Name("params_pack_mod"), Makes("ParamsPackModAbility")] ParamsPackMod,
    [Name("damage_null")] DamageNull,
    [Name("reflect_projectile")] ReflectProjectile,
    [Name("defender")] Defender,
    [Name("attack_null")] AttackNull,
    [Name("param_mod_buff")] ParamModBuff,
    [Name("damage_tick_buff")] DamageTickBuff,
}
