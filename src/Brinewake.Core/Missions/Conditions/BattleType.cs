/*
 * Compares the battle's type with the one parsed from the row.
 */
namespace Brinewake.Core.Missions.Conditions;

public sealed class BattleType() : ArgumentCondition<ServerBattleType>(Utils.ParseEnum<ServerBattleType>)
{
    public override bool IsMet(BattleEvent happened) => happened.battleType == Wanted;
}
