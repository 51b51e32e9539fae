namespace Brinewake.Engine.Tests.Samples;

/// <summary>Receives the moments of the crew's clips and passes them to the battle.</summary>
public sealed class AnimationEvents : Component
{
    public int MeleeSteps = 20;
    public List<(long Step, string What)> Seen { get; } = [];
    Animator animator = null!;
    protected override void OnCreated() => animator = Object.Get<Animator>()!;

    public void OnStartAttack(string kind)
    {
        Seen.Add((World.StepCount, kind));
        // The strike spans the simulation's melee time, whatever the clip's own length.
        if (kind == "melee") animator.Speed = animator.Current!.Span(nameof(OnStartAttack), nameof(OnEndAttack)) / (MeleeSteps * World.StepSeconds);
    }
    public void OnEndAttack()
    {
        Seen.Add((World.StepCount, "end"));
        animator.Speed = 1;
    }
    public void OnAimed() => Seen.Add((World.StepCount, "aimed"));
    public void OnJumpBegin() { }
    public void OnJumpEnd() { }
}
