/*
 * Starts itself as soon as the base constructor is done.
 */
namespace Brinewake.Battle.Crews.CrewTasks;

public sealed class HideTask : AbstractCrewTask
{
    public HideTask(HideTaskTemplate template, Crew crew) : base(template, crew) => Start();
}
