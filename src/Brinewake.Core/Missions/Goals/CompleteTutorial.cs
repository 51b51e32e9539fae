/*
 * Turns a yes or no from the profile into a progress of 1 or 0 after each won skirmish, so the
 * target must not exceed 1.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Met once all predefined skirmish opponents are beaten.</summary>
public sealed class CompleteTutorial() : StateGoal(ServerEventType.Battle)
{
    public override bool IsMet(BattleEvent happened) => happened is { isWin: true, battleType: ServerBattleType.Skirmish };
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.WinAllPredefinedSkirmishEnemies() ? 1 : 0;
}
