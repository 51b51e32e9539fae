/*
 * Allows the start once the player owns at least targetCount ships.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class ShipCountTutorialTrigger : BaseTutorialTrigger
{
    public int targetCount;

    public override bool Evaluate() => UserProfile.Instance.ships.Count >= targetCount;
}
