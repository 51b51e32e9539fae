namespace Brinewake.Lobby.Spare;

/// <summary>The count on a plate, which changes its ground when the upgrade is within reach.</summary>
public sealed class FragmentsCard : FragmentsCounter
{
    public string panelNormalSprite = "tag", panelUpgradeSprite = "price.green";

    protected override void OnEnabled() => ActivatePanel();
    protected override void Show(float share, bool isReached) => container.Rect!.Paint = isReached ? panelUpgradeSprite : panelNormalSprite;
}
