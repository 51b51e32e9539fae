namespace Brinewake.Server.Rules.Missions.Conditions;

/// <summary>Counts what the player has improved as far as it goes. The count is taken anew each time, so it may also fall.</summary>
public abstract class ToMaxCondition : BaseCondition
{
    public override bool CanStartWithSomeProgress => true;
    public override bool SetValueInsteadOfIncrement => true;
    public override ServerEventType GetEventType() => ServerEventType.Items;

    protected abstract ItemsEvent.ActionType Action { get; }
    protected abstract bool IsAtMost(ServerProfileData player, AbstractTemplate improved);
    protected abstract int Count(ServerProfileData player);

    public override bool IsMet(ItemsEvent happened) => happened.action == Action && happened.template is { } improved && Player is { } player && IsAtMost(player, improved);
    public override int GetProgressForMission(IReadOnlyList<Condition> conditions) => Player is { } player ? Count(player) : 0;
    protected override int GetIncrementValue(ItemsEvent happened, IReadOnlyList<Condition> conditions) => GetProgressForMission(conditions);
}
