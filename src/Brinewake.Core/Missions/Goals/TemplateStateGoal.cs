namespace Brinewake.Core.Missions.Goals;

/// <summary>Checks all things of one type whenever one of them is upgraded.</summary>
public abstract class TemplateStateGoal<T>(ItemsEvent.ActionType action) : StateGoal(ServerEventType.Items) where T : AbstractTemplate
{
    public override bool IsMet(ItemsEvent happened) =>
        happened.action == action && happened.template is T improved && Player is { } player && Counts(player, improved);
    protected virtual bool Counts(ServerProfileData player, T improved) => true;
}
