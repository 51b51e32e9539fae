namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class CurrencyEnoughForShipCondition : Component, IRunCondition
{
    /// <summary>Counts only ships that players can have.</summary>
    public int shipIndexInTable;

    public bool Check()
    {
        if (ShipTemplateList.Iterator.Where(ship => !ship.isUnavailableForUser).ElementAtOrDefault(shipIndexInTable) is not { } wanted) return false;
        return UserProfile.ShipCanBeUnlocked(wanted)
            ? UserProfile.Instance.hardCash >= wanted.costUnlockHard : UserProfile.Instance.softCash >= wanted.costPurchaseSoft;
    }
}
