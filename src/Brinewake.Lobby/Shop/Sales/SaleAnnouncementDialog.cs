namespace Brinewake.Lobby.Shop.Sales;

/// <summary>What a sale is about. The row of the announcement names its view.</summary>
public sealed class SaleAnnouncementDialog : StandaloneDialog
{
    const string Views = "SaleAnnouncement/prefab_";

    ISale sale = null!;

    public required SceneObject viewContainer;

    /// <param name="obj">The <see cref="ISale"/>.</param>
    public override void Init(object? obj, Action onInitComplete)
    {
        sale = (ISale)obj!;
        var announcement = SaleAnnouncementList.Get(sale.Template.announcementId);
        viewContainer.DestroyChildren();
        ResourcesManager.UIFactory.GetOriginalAssetAsync(Views + announcement.prefabId, view =>
        {
            if (this.Exists()) view.Copy(viewContainer).Find<SaleAnnouncementContent>()!.Setup(announcement, sale.GetRewardTag(), OnButtonClick);
        });
        base.Init(obj, onInitComplete);
    }

    /// <summary>To what costs less now: an offer has a window of its own, everything else lies in the shop.</summary>
    void OnButtonClick()
    {
        var product = ShopContentList.FirstFiltered(sale.CanBeApplied);
        if (product != null && OffersExtraList.Contains(product.id))
            DialogController.PutDialogInStack(new(Dialog.Offer, new OfferDialog.Settings(RuleOf(product.id), OfferDialog.Source.Manual)));
        else DialogController.PutDialogInStack(new(Dialog.Shop, product?.category ?? ShopCategory.Hard));
        TryToDeactivate();
    }

    /// <summary>With its own rule it counts as shown, and does not come once more by itself.</summary>
    static OfferShowRulesTemplate RuleOf(string offerId) =>
        OffersShowRulesTemplateList.TryGetValue(offerId, out var rule) ? rule : new() { offerId = offerId };

    public override void Deactivate()
    {
        onCloseAction?.Invoke();
        base.Deactivate();
    }
}
