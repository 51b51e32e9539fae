/*
 * Holds when the player has slotsUnlocked ship slots or more.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class SlotsUnlockedCondition : Component, IRunCondition
{
    public int slotsUnlocked;

    public bool Check() => UserProfile.Instance.ShipSlotsCount >= slotsUnlocked;
}
