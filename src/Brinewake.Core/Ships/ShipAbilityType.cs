/*
 * Lists the abilities of ships, with a text name for each and, through Makes, the name of an
 * ability class. ShipAbilityTemplate holds one of these values and passes it to AbilityMaker.
 */
namespace Brinewake.Core.Ships;

public enum ShipAbilityType
{
    /// <summary>
    /// This entry and the next name the same ability classes as their namesakes in
    /// ShieldAbilityType.
    /// </summary>
    [Name("param_mod"), Makes("ParamModAbility")] ParamMod,
    [Name("params_pack_mod"), Makes("ParamsPackModAbility")] ParamsPackMod,
    /// <summary>
    /// The class name does not follow from the text name: "hard_hit" goes with ShipHardHitAbility,
    /// but "freeze_hit" with FreezeHitAbility.
    /// </summary>
    [Name("hard_hit"), Makes("ShipHardHitAbility")] HardHit,
    [Name("ram"), Makes("ShipRamAbility")] Ram,
    [Name("bounce"), Makes("ShipBounceAbility")] Bounce,
    [Name("freeze_hit"), Makes("FreezeHitAbility")] FreezeHit,
    [Name("fire_null"), Makes("FireNullAbility")] FireNull,
    [Name("undead_crew"), Makes("UndeadCrewAbility")] UndeadCrew,
    [Name("own_crew_buffs"), Makes("OwnCrewBuffsAbility")] OwnCrewBuffs,
    [Name("equip_param_mod"), Makes("EquipParamModAbility")] EquipParamMod,
    [Name("boarding_hooks"), Makes("BoardingHooksAbility")] BoardingHooks,
    [Name("anti_hooks"), Makes("AntiHooksAbility")] AntiHooks,
    [Name("summon_damage"), Makes("SummonDamageAbility")] SummonDamage,
    [Name("ship_collision_explosion"), Makes("ShipCollisionExplosionAbility")] ShipCollisionExplosion,
    [Name("param_mod_buff")] ParamModBuff,
    [Name("forward_move"), Makes("ForwardMoveAbility")] ForwardMove,
    [Name("enemy_crew_debuff"), Makes("EnemyCrewDebuffAbility")] EnemyCrewDebuff,
    [Name("high_sides")] HighSides,
    [Name("side_cannons"), Makes("SideCannonsAbility")] SideCannons,
    [Name("inferno"), Makes("InfernoAbility")] Inferno,
    [Name("regen"), Makes("ShipRegenAbility")] Regen,
}
