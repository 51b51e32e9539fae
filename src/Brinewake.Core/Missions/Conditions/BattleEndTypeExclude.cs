/*
 * Counts battles with any end type except the one in the row.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class BattleEndTypeExclude() : ArgumentCondition<EndGameType>(Utils.ParseEnum<EndGameType>)
{
    public override bool IsMet(BattleEvent happened) => happened.endType != Wanted;
}
