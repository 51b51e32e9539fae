namespace Brinewake.Core.Missions.Goals;

/// <summary>Looks at all things of one kind whenever one of them is improved.</summary>
public abstract class TemplateStateGoal<T>(ItemsEvent.ActionType action) : StateGoal(ServerEventType.Items) where T : AbstractTemplate
{
    public override bool IsMet(ItemsEvent happened) =>
        happened.action == action && happened.template is T improved && Player is { } player && Counts(player, improved);
    protected virtual bool Counts(ServerProfileData player, T improved) => true;
}
