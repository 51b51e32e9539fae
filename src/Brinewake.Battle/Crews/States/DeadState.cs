namespace Brinewake.Battle.Crews.States;

public sealed class DeadState : AbstractCrewState
{
    public override CrewState Type => CrewState.Dead;

    /// <summary>The previous state may have put the sailor back on his node when it ended, where his body would block the deck.</summary>
    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crewNode.CurrentNode.RemoveCrew(crewNode);
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime) => null;
}
