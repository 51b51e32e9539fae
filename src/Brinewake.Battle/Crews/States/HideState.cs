/*
 * Keeps a sailor crouching and turned to the enemy ship while he has a hiding task and is in its
 * place. He stands up again through IdleState, which sets the body position on entry.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class HideState : AbstractCrewState
{
    public override CrewState Type => CrewState.Hide;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crew.bodyPosition = Crew.BodyPosition.Sitting;
        crew.ChangeState(CrewState.Hide);
        (crew.currentTask as HideBehindShieldTask)?.Start();
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        if (crew.currentTask is not (HideTask or HideBehindShieldTask) || !IsInPlace(crew)) return new IdleState();
        RotateToOpponentShip(deltaTime);
        return null;
    }
}
