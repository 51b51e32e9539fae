/*
 * Looks up the logged enemy ship in the profile of lastEnemy.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class EnemyShip : AbstractShipCondition
{
    public override bool IsMet(BattleEvent happened) => IsWanted(happened.playerData?.lastEnemy, happened.enemyLog);
}
