namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>A gun behind its port. Once it is drawn in, it stays so for the battle.</summary>
public sealed class SideCannonAnimator : Component
{
    public enum State { Idle, Show, Shoot, Hide, ReadyIdle }

    public required Animator animator;
    State currentState;

    public void ChangeState(State state)
    {
        if (currentState == State.Hide) return;
        currentState = state;
        animator.Show(state.ToString());
    }
}
