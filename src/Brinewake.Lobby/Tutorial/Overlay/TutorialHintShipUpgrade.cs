/*
 * Anchors a hint to the first cell that an upgrade unlocks. If none is found, the anchor stays as
 * configured.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

public sealed class TutorialHintShipUpgrade : TutorialHintSettingsLogic
{
    public int shipUpgrade;

    public override void Run(TutorialHint.Settings settings)
    {
        if (UpgradeCells.First(shipUpgrade) is { } cell) settings.anchorObject.DescendantId = cell;
    }
}
