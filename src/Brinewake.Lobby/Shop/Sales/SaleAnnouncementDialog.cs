namespace Brinewake.Lobby.Shop.Sales;

/// <summary>Announces a sale. The row of the announcement table names the template to show.</summary>
public sealed class SaleAnnouncementDialog : StandaloneDialog
{
    const string Views = "SaleAnnouncement/prefab_";

    ISale sale = null!;

    public required SceneObject viewContainer;

    protected override void OnCreated() => this.Listen(GlobalEvents.ShopSalesChanged, () => { if (IsOpened && sale.IsEnded()) End(); });

    /// <param name="obj">An <see cref="ISale"/>.</param>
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

    /// <summary>Opens the offer on sale, or the shop for other products.</summary>
    void OnButtonClick()
    {
        var product = ShopContentList.FirstFiltered(sale.CanBeApplied);
        if (product != null && OffersExtraList.Contains(product.id))
            DialogController.PutDialogInStack(new(Dialog.Offer, new OfferDialog.Settings(RuleOf(product.id), OfferDialog.Source.Manual)));
        else DialogController.PutDialogInStack(new(Dialog.Shop, product?.category ?? ShopCategory.Hard));
        TryToDeactivate();
    }

    /// <summary>With its own rule the offer counts as shown, so it does not open again by itself.</summary>
    static OfferShowRulesTemplate RuleOf(string offerId) =>
        OffersShowRulesTemplateList.TryGetValue(offerId, out var rule) ? rule : new() { offerId = offerId };

    public override void Deactivate()
    {
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}
