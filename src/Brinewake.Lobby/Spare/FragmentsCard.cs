namespace Brinewake.Lobby.Spare;

/// <summary>Shows the count on a plate that changes colour when there are enough fragments for the upgrade.</summary>
public sealed class FragmentsCard : FragmentsCounter
{
    public PaintKey panelNormalSprite = "tag", panelUpgradeSprite = "price.green";

    protected override void OnEnabled() => ActivatePanel();
    protected override void Show(float share, bool isReached) => container.Rect!.Paint = isReached ? panelUpgradeSprite : panelNormalSprite;
}
