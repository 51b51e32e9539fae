/*
 * Allows the start once the player's level is targetLevel or higher.
 */
namespace Brinewake.Lobby.Tutorial.Starts;

public sealed class LevelTutorialTrigger : BaseTutorialTrigger
{
    public int targetLevel;

    public override bool Evaluate() => UserProfile.Instance.level >= targetLevel;
}
