using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Done when the opponents that every player meets first are beaten.</summary>
public sealed class CompleteTutorial() : StateGoal(ServerEventType.Battle)
{
    public override bool IsMet(BattleEvent happened) => happened is { isWin: true, battleType: ServerBattleType.Skirmish };
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.WinAllPredefinedSkirmishEnemies() ? 1 : 0;
}
