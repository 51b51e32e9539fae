/*
 * Stops the sailor's animation and shows the ice while the inherited countdown runs. OnExit undoes
 * both, as the speed of 0 would otherwise outlast the state.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class FreezeState(float freezeTime) : AbstractStunState(freezeTime)
{
    readonly FreezeEffect effect = new();

    public override CrewState Type => CrewState.Freeze;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crew.ChangeState(CrewState.Freeze);
        crew.model?.SetAnimationSpeed(0);
        effect.Show(crew.model);
    }

    public override void OnExit(Crew crew)
    {
        crew.model?.SetAnimationSpeed(1);
        effect.Hide();
    }
}
