namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts how often something of one kind is improved.</summary>
public abstract class TemplateGoal<T>(ItemsEvent.ActionType action) : ItemsGoal(action) where T : AbstractTemplate
{
    public override bool IsMet(ItemsEvent happened) => base.IsMet(happened) && happened.template is T;
}
