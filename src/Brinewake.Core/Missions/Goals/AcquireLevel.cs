using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Levels are announced one by one, the new place for a ship after the last of them.</summary>
public sealed class AcquireLevel() : StateGoal(ServerEventType.Common)
{
    public override bool IsMet(CommonEvent happened) => happened.action == CommonEvent.ActionType.ShipyardSlotUnlocked;
    public override bool CheckForDone(int value, IReadOnlyList<Condition> conditions) => Player?.level >= Value;
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.level;
}
