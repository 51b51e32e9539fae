/*
 * Shows the chosen cast animation and holds the sailor until the time is up. It does not trigger
 * the ability itself.
 */
namespace Brinewake.Battle.Crews.States;

public sealed class CastAbilityState(float castTime, int animationIndex) : AbstractCrewState
{
    float castTime = castTime;

    public override CrewState Type => CrewState.CastAbility;

    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        crew.ChangeState(CrewState.CastAbility, animationIndex);
    }

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        // A cast time of zero ends the state at the first Update.
        castTime -= deltaTime;
        return castTime <= 0 ? new IdleState() : null;
    }
}
