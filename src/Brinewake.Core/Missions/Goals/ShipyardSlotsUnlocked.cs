/*
 * Takes the size of the shipyard as the progress whenever a slot is unlocked, so slots the player
 * already had count too.
 */
using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

public sealed class ShipyardSlotsUnlocked() : StateGoal(ServerEventType.Common)
{
    public override bool IsMet(CommonEvent happened) => happened.action == CommonEvent.ActionType.ShipyardSlotUnlocked;
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.shipyard.Length;
}
