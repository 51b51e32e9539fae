/*
 * Switches the sale badge of a category header on or off, and picks its background, countdown and
 * label. Setup is the entry point and decides whether the timer runs.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>Shows a sale and its remaining time in the header of a category.</summary>
public sealed class ShopCategorySales : Component
{
    public enum SaleType { None, Sale, Multiplier, Bonus }

    public required Rect background;
    public required Widgets.Timer timerContainer;
    public required LocalizationKey timerLabel;
    public PaintKey saleBack = "badge.gold", multiplierBack = "badge.gold", bonusBack = "badge.gold";

    public void Setup(SaleType type, long timerEndTime, string timeLabelKey)
    {
        // With None the whole object is hidden and the other arguments are ignored.
        Object.Active = type != SaleType.None;
        if (type == SaleType.None) return;
        background.Paint = type switch { SaleType.Sale => saleBack, SaleType.Multiplier => multiplierBack, _ => bonusBack };
        // An end time below 1 means a sale without a countdown. Otherwise the end time becomes
        // seconds left, which EnableTimer adds to the current time again.
        if (timerEndTime < 1) DisableTimer();
        else EnableTimer(Utils.GetTimeLeft(timerEndTime));
        // An empty key hides the label instead of looking up a text.
        timerLabel.Object.Active = timeLabelKey.Length > 0;
        if (timeLabelKey.Length > 0) timerLabel.SetTextId(timeLabelKey);
    }

    public void EnableTimer(long secondsLeft)
    {
        timerContainer.Object.Active = true;
        timerContainer.StartTimer(Utils.GetCurrentTime() + secondsLeft, Utils.FormatTimeForFreeProduct);
    }

    public void DisableTimer() => timerContainer.Object.Active = false;
}
