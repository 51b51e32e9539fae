/*
 * Lists the kinds of ability that the type column of UtilityAbilityTemplate can hold, each with
 * its name in the table.
 */
namespace Brinewake.Core.Utility;

public enum UtilityAbilityType
{
    /// <summary>
    /// The name in Makes is a plain string that the compiler does not check, so it must change
    /// together with what it names.
    /// </summary>
    [Name("param_mod"), Makes("ParamModAbility")] ParamMod,
    [Name("param_mod_buff")] ParamModBuff,
    [Name("damage_tick_buff")] DamageTickBuff,
    [Name("buff_aura")] BuffAura,
    [Name("death_ignite")] DeathIgnite,
    [Name("rum_barrel_aura")] RumBarrelAura,
    [Name("spikes"), Makes("SpikesBaseAbility")] Spikes,
    [Name("spikes_bleed")] SpikesBleed,
    [Name("spikes_stun")] SpikesStun,
    [Name("ability_upgrade"), Makes("AbilityUpgradeAbility")] AbilityUpgrade,
}
