/*
 * Offers hiding as a standing task, open only while fewer than two crew are counted in the
 * sailor's node.
 */
namespace Brinewake.Battle.Crews.TaskTemplates;

public sealed class HideTaskTemplate : AbstractCrewTaskTemplate
{
    public override CrewTaskType Type => CrewTaskType.Hide;
    public override bool ShouldBeRemoved() => false;
    public override AbstractCrewTask GenerateTask(Crew crew) => new HideTask(this, crew);
    protected override bool ExecuteAdditionalCheck(Crew crew) => crew.CrewNode.CurrentNode.CrewCountInNode < 2;
}
