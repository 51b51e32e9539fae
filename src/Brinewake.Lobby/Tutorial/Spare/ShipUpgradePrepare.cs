namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Leads to the first cell that an upgrade opens on the player's own ship.</summary>
public sealed class ShipUpgradePrepare : Component, IHintPrepare
{
    public required ButtonTutorialStepTrigger buttonTrigger;
    public int shipUpgrade;

    public void Run()
    {
        if (UpgradeCells.First(shipUpgrade) is { } cell) buttonTrigger.GetTutorialObject()!.DescendantId = cell;
    }
}
