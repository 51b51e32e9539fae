/*
 * Tasks that a sailor can be given. The order here sets no priority; that comes from
 * CrewTemplate.availableTasks. Several text names differ from their members, such as "shoot" for
 * RangeAttack, so data must use the text.
 */
namespace Brinewake.Core.Crews;

public enum CrewTaskType
{
    [Name("reload_cannon")] WeaponSpecial,
    [Name("repair_ship")] ShipRepair,
    [Name("repair_cannon")] WeaponRepair,
    [Name("repair_utility")] UtilityRepair,
    [Name("hide")] Hide,
    [Name("shoot")] RangeAttack,
    [Name("hide_behind_shield")] HideBehindShield,
    [Name("shoot_behind_shield")] ShootBehindShield,
    [Name("attack")] MeleeAttack,
    [Name("move_to_enemy")] MoveToEnemy,
    [Name("jump_to_opponent_ship")] JumpToOpponentShip,
    [Name("fear_and_horror")] FearAndHorror,
    [Name("heal")] Heal,
    [Name("fire_extinguish")] FireExtinguish,
    [Name("move_to_empty_node")] MoveToEmptyNode,
    [Name("kamikaze")] Kamikaze,
    [Name("shield_rebuild")] ShieldRebuild,
}
