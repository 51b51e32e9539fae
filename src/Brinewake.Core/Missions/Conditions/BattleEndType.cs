/*
 * Counts battles whose end type equals the one in the row.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class BattleEndType() : ArgumentCondition<EndGameType>(Utils.ParseEnum<EndGameType>)
{
    public override bool IsMet(BattleEvent happened) => happened.endType == Wanted;
}
