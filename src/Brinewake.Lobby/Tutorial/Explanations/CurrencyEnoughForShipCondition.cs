/*
 * Tells whether the player can pay for one ship, chosen by its position in the template list.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class CurrencyEnoughForShipCondition : Component, IRunCondition
{
    /// <summary>Only counts ships that players can own.</summary>
    public int shipIndexInTable;

    public bool Check()
    {
        // The index starts at 0 after unavailable ships are skipped: if only the first ship is
        // unavailable, index 0 is the second. An index outside the list gives false.
        if (ShipTemplateList.Iterator.Where(ship => !ship.isUnavailableForUser).ElementAtOrDefault(shipIndexInTable) is not { } wanted) return false;
        // A ship that can be unlocked is priced in hard cash, any other in soft cash.
        return UserProfile.ShipCanBeUnlocked(wanted)
            ? UserProfile.Instance.hardCash >= wanted.costUnlockHard : UserProfile.Instance.softCash >= wanted.costPurchaseSoft;
    }
}
