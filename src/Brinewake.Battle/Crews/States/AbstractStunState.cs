/*
 * Counts a stun down and then returns to idle. IncreaseTime adds to what is left: 1 second plus 2
 * gives 3.
 */
namespace Brinewake.Battle.Crews.States;

public abstract class AbstractStunState(float stunLeftTime) : AbstractCrewState
{
    float stunLeftTime = stunLeftTime;

    public void IncreaseTime(float time) => stunLeftTime += time;

    public override AbstractCrewState? Update(Crew crew, float deltaTime)
    {
        stunLeftTime -= deltaTime;
        return stunLeftTime <= 0 ? new IdleState() : null;
    }
}
