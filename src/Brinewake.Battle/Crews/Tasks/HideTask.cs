/*
 * Starts on creation, because hiding involves no walk to a place.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class HideTask : AbstractCrewTask
{
    public HideTask(HideTaskTemplate template, Crew crew) : base(template, crew) => Start();
}
