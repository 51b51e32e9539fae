/*
 * Replaces the progress after each battle: a win at 2 gives 3, a loss gives 0.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts wins in a row.</summary>
public sealed class BattleStreak : BattleGoal
{
    public override bool SetValueInsteadOfIncrement => true;
    /// <summary>
    /// Losses must pass too, or they could not reset the streak.
    /// </summary>
    public override bool IsMet(BattleEvent happened) => true;
    protected override int GetIncrementValue(BattleEvent happened, IReadOnlyList<Condition> conditions) => happened.isWin ? Mission!.Value + 1 : 0;
}
