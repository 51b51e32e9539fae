/*
 * Shows one sale as a clickable card with its name, bonus, picture and a countdown to its end.
 * SalesPanel calls Init right after copying the card, and later compares Sale with the running
 * sales to decide whether the card stays.
 */
namespace Brinewake.Lobby.Shop.Sales;

public sealed class SaleCard : Component
{
    Action<ISale>? onClick;

    public required Image icon;
    public required LocalizationKey saleName;
    public required Text bonus;
    public required Widgets.Timer selectedOfferTimer;

    public ISale Sale { get; private set; } = null!;

    public void Init(ISale sale, Action<ISale> onClick)
    {
        (Sale, this.onClick) = (sale, onClick);
        var announcement = SaleAnnouncementList.Get(sale.Template.announcementId);
        saleName.SetTextId(announcement.headerKey);
        bonus.Value = announcement.bonusValue;
        UtilsUI.Load(icon, announcement.resourceImage);
        // The timer reports seconds left; 90061 becomes "25:01:01".
        selectedOfferTimer.StartTimer(sale.EndTime, left => GetDuration(TimeSpan.FromSeconds(left)));
    }

    /// <summary>The hours continue beyond 24.</summary>
    static string GetDuration(TimeSpan span) => $"{(int)span.TotalHours:00}:{span.Minutes:00}:{span.Seconds:00}";

    public void OnClick() => onClick?.Invoke(Sale);
}
