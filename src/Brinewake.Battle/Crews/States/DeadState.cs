namespace Brinewake.Battle.Crews.States;

public sealed class DeadState : AbstractCrewState
{
    public override CrewState Type => CrewState.Dead;

    /// <summary>States that were left by dying put the body back on its node: it must not block the deck.</summary>
    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crewNode.CurrentNode.RemoveCrew(crewNode);
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime) => null;
}
