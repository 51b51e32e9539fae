namespace Brinewake.Engine.Tests.Samples;

/// <summary>Receives the events of the crew's animation clips.</summary>
public sealed class AnimationEvents : Component
{
    public int MeleeSteps = 20;
    public List<(long Step, string What)> Seen { get; } = [];
    Animator animator = null!;
    protected override void OnCreated() => animator = Object.Get<Animator>()!;

    public void OnStartAttack(string kind)
    {
        Seen.Add((World.StepCount, kind));
        // The strike takes the simulated melee time, whatever the length of the clip.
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
