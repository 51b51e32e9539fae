namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Points the hint at the first cell that an upgrade unlocks on the player's current ship.</summary>
public sealed class ShipUpgradePrepare : Component, IHintPrepare
{
    public required ButtonTutorialStepTrigger buttonTrigger;
    public int shipUpgrade;

    public void Run()
    {
        if (UpgradeCells.First(shipUpgrade) is { } cell) buttonTrigger.GetTutorialObject()!.DescendantId = cell;
    }
}
