namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Shows the count as a progress bar.</summary>
public sealed class FragmentsCardSlider : FragmentsCounter
{
    public required Bar upgradeSlider;

    protected override void Show(float share, bool isReached)
    {
        upgradeSlider.Value = share;
        upgradeSlider.Rect.Paint = isReached ? "bar.ready" : "bar";
    }
}
