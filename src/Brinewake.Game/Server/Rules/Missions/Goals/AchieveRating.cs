/*
 * Takes the player's current skirmish rating as its count. Any skirmish battle triggers it,
 * whether won or lost.
 */
using Brinewake.Server.Rules.Missions.Conditions;

namespace Brinewake.Server.Rules.Missions.Goals;

public sealed class AchieveRating() : StateGoal(ServerEventType.Battle)
{
    public override bool IsMet(BattleEvent happened) => happened.battleType == ServerBattleType.Skirmish;
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.skirmishRating;
}
