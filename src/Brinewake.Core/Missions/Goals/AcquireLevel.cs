using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Listens for the shipyard slot event, which follows after all levels gained have been announced.</summary>
public sealed class AcquireLevel() : StateGoal(ServerEventType.Common)
{
    public override bool IsMet(CommonEvent happened) => happened.action == CommonEvent.ActionType.ShipyardSlotUnlocked;
    public override bool CheckForDone(int value, IReadOnlyList<Condition> conditions) => Player?.level >= Value;
    protected override int Count(ServerProfileData player, IReadOnlyList<Condition> conditions) => player.level;
}
