using Brinewake.Core.Missions.Conditions;

namespace Brinewake.Core.Missions.Goals;

/// <summary>Checks what the player currently has, whenever he got it. Events only trigger the check, so the progress may also fall.</summary>
public abstract class StateGoal(ServerEventType eventType) : BaseCondition
{
    public override bool CanStartWithSomeProgress => true;
    public override bool SetValueInsteadOfIncrement => true;
    public override ServerEventType GetEventType() => eventType;

    protected abstract int Count(ServerProfileData player, IReadOnlyList<Condition> conditions);

    public override int GetProgressForMission(IReadOnlyList<Condition> conditions) => Player is { } player ? Count(player, conditions) : 0;
    public override int GetIncrementValue(ServerEvent happened, IReadOnlyList<Condition> conditions) => GetProgressForMission(conditions);
}
