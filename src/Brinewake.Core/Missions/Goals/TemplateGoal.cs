namespace Brinewake.Core.Missions.Goals;

/// <summary>Counts upgrades of one type of thing.</summary>
public abstract class TemplateGoal<T>(ItemsEvent.ActionType action) : ItemsGoal(action) where T : AbstractTemplate
{
    public override bool IsMet(ItemsEvent happened) => base.IsMet(happened) && happened.template is T;
}
