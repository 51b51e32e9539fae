namespace Brinewake.Battle.Crews.Tasks;

public sealed class MeleeAttackTask : AbstractCrewTask
{
    public readonly CrewNode target;

    public MeleeAttackTask(MeleeAttackTaskTemplate template, Crew crew, CrewNode target) : base(template, crew)
    {
        this.target = target;
        Start();
    }

    public override bool CanBeExecuted() =>
        target.crew is { IsDestroyed: false, CurrentHp: > 0, IgnoreAsTargetForMeleeAttacks: false } && base.CanBeExecuted();
}
