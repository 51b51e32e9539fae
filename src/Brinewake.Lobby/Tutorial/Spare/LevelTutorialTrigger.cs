/*
 * Allows the start from targetLevel upwards: level 7 passes a target of 5.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class LevelTutorialTrigger : BaseTutorialTrigger
{
    public int targetLevel;

    public override bool Evaluate() => UserProfile.Instance.level >= targetLevel;
}
