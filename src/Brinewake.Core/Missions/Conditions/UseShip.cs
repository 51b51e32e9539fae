/*
 * Looks up the logged player ship in the player's own profile.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class UseShip : AbstractShipCondition
{
    public override bool IsMet(BattleEvent happened) => IsWanted(happened.playerData?.profile, happened.playerLog);
}
