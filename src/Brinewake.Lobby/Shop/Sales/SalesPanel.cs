/*
 * Keeps the cards in step with the running sales. Each DataChanged event works out which sales to
 * show, destroys the cards whose sale dropped out and creates cards only for newcomers, so the
 * remaining cards keep their timers. A click opens the announcement dialog for the card's sale.
 */
namespace Brinewake.Lobby.Shop.Sales;

/// <summary>The running sales that have an end, on the home screen.</summary>
public sealed class SalesPanel : Component
{
    readonly List<SaleCard> cards = [];
    SalesController? salesController;
    DialogController dialogController = null!;

    public required Template<SaleCard> saleCard;
    public required SceneObject cardsContainer;
    /// <summary>The maximum number of cards; the sales that end first are shown.</summary>
    public int places = 1;

    void Construct(SalesController? salesController, DialogController dialogController) =>
        (this.salesController, this.dialogController) = (salesController, dialogController);

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.DataChanged, UpdateCards);
        UpdateCards();
    }

    void UpdateCards()
    {
        // Without a controller the list is empty, so the cards go and the panel hides. With places
        // = 1 and sales ending at 500 and 300, the one ending at 300 is shown.
        ISale[] shown = [.. (salesController?.ActiveSales ?? []).Where(IsShown).OrderBy(sale => sale.EndTime).Take(places)];
        // FindAll returns a separate list, so removing from cards inside the loop is allowed.
        foreach (var gone in cards.FindAll(card => !shown.Contains(card.Sale)))
        {
            cards.Remove(gone);
            gone.Object.Destroy();
        }
        foreach (var sale in shown.Where(sale => !cards.Exists(card => card.Sale == sale)))
        {
            var card = saleCard.Copy(cardsContainer);
            card.Init(sale, OpenSaleAnnouncement);
            cards.Add(card);
        }
        Object.Active = cards.Count > 0;
    }

    /// <summary>
    /// A sale is left out when visible limited offers cover all its products; one product outside
    /// them is enough to keep the card.
    /// </summary>
    static bool IsShown(ISale sale) => sale.EndTime > Utils.GetCurrentTime() && !(sale.Template.singleUse && UserProfile.IsSaleUsed(sale.Template.id))
        && SaleAnnouncementList.Contains(sale.Template.announcementId) && sale.IsOfUse()
        && !ShopContentList.AllFiltered(sale.CanBeApplied).All(IsOffered);

    /// <summary>The card of such an offer already shows the reduced price.</summary>
    static bool IsOffered(ShopProduct product) => OffersExtraList.TryGetValue(product.id, out var offer) && LimitedOffersPanel.IsShown(offer);

    void OpenSaleAnnouncement(ISale sale) => dialogController.OpenDialog(new(Dialog.SaleAnnouncement, sale));
}
