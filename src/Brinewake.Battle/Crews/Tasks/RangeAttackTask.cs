/*
 * Starts on construction and can be executed only while the sailor can shoot.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class RangeAttackTask : AbstractCrewTask
{
    public RangeAttackTask(RangeAttackTaskTemplate template, Crew crew) : base(template, crew) => Start();
    public override bool CanBeExecuted() => base.CanBeExecuted() && Crew.CanShoot();
}
