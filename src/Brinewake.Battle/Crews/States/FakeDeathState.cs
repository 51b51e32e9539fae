/*
 * Shows the sailor dying and keeps him invulnerable until the timer runs out, then returns him to
 * idle.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>Pretends to be dead. The invulnerability is removed by the callback at the end.</summary>
public sealed class FakeDeathState(float time, Action<Crew>? onFakeDeathEnds) : AbstractCrewState
{
    float timer = time;

    public override CrewState Type => CrewState.FakeDeath;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crew.ChangeState(CrewState.Die);
        // With his task gone, he stays idle afterwards until he gets a new one.
        crew.ForcedTaskChange(null);
        crew.Invulnerable = true;
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        // Tested before the subtraction, so the state ends one Update after the time has run out.
        if (timer <= 0) return new IdleState();
        timer -= deltaTime;
        return null;
    }

    public override void OnExit(Crew crew) => onFakeDeathEnds?.Invoke(crew);
}
