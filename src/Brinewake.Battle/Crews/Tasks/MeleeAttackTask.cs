namespace Brinewake.Battle.Crews.Tasks;

public sealed class MeleeAttackTask : AbstractCrewTask
{
    public readonly CrewNode target;

    public MeleeAttackTask(MeleeAttackTaskTemplate template, Crew crew, CrewNode target) : base(template, crew)
    {
        this.target = target;
        Start();
    }

    /// <summary>The target may have been pushed away, while other enemies are still near.</summary>
    public override bool CanBeExecuted() => target.crew.CurrentHp > 0 && Node.CanAttackInMelee(target) && base.CanBeExecuted();
}
