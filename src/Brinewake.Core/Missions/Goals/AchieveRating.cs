/*
 * Tracks the player's current skirmish rating, read from the profile after each skirmish battle,
 * won or lost.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class AchieveRating() : StateGoal(ServerEventType.Battle)
{
    public override bool IsMet(BattleEvent happened) => happened.battleType == ServerBattleType.Skirmish;
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.skirmishRating;
}
