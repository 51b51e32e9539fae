/*
 * Kinds of captain ability. Name and Makes hold plain strings, which do not follow when a member
 * is renamed. CaptainAbilityTemplate.Create passes the member to AbilityMaker and throws on null,
 * so a new kind must be one that the maker can build.
 */
namespace Brinewake.Core.Captains;

public enum CaptainAbilityType
{
    [Name("param_mod"), Makes("ParamModAbility")] ParamMod,
    [Name("params_pack_mod"), Makes("ParamsPackModAbility")] ParamsPackMod,
    [Name("smokescreen")] SmokeScreen,
    [Name("fear_and_horror")] FearAndHorror,
    [Name("boarding_invulnerability")] BoardingInvulnerability,
    [Name("ship_speed")] ShipSpeed,
    [Name("cannons_reload")] CannonsReload,
    [Name("items_penetration")] ItemsPenetration,
    [Name("last_chance")] LastChance,
    [Name("swap_units")] SwapUnits,
    [Name("overload")] Overload,
    [Name("buff_aura")] BuffAura,
    [Name("iceberg")] Iceberg,
    [Name("ice_shields")] IceShields,
    [Name("reflect_proj"), Makes("ReflectProjectiles")] ReflectProj,
    [Name("param_mod_buff")] ParamModBuff,
}
