namespace Brinewake.Battle.Ships.AbilityModels;

/// <summary>Animates a gun behind its port. Once withdrawn, it stays inside for the rest of the battle.</summary>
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
