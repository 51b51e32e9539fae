namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Counts up each time its card appears. The plate, which may be a bar, changes colour when there are enough fragments for the upgrade.</summary>
public sealed class FragmentsCard : FragmentsCounter
{
    public PaintKey panelNormalSprite = "tag", panelUpgradeSprite = "price.green";

    protected override void OnEnabled() => ActivatePanel();

    protected override void Show(float share, bool isReached)
    {
        container.Get<Bar>()?.Value = share;
        container.Rect!.Paint = isReached ? panelUpgradeSprite : panelNormalSprite;
    }
}
