/*
 * Next picks the first active sale that has an announcement id, is not yet recorded as announced
 * and is still of use; HasInfoToShow reports it and ShowInfo opens its dialog. The record is a
 * trigger parameter in the profile, which SalesController removes when the sale ends, so a
 * repeated sale is announced again.
 */
namespace Brinewake.Lobby.Shop.Sales;

/// <summary>Announces each running sale once.</summary>
public sealed class SalesAnnouncementController : SceneInformationProvider
{
    SalesController? salesController;

    public override InformationType InfoType => InformationType.SalesAnnouncement;
    public override bool BlockController => true;
    public override IReadOnlyList<GlobalEvents> WakingEvents =>
        [.. base.WakingEvents, GlobalEvents.PlayerFunctionsChanged, GlobalEvents.ShopSalesChanged];

    void Construct(SalesController? salesController) => this.salesController = salesController;

    ISale? Next =>
        salesController?.ActiveSales.Find(sale => sale.Template.announcementId is { Length: > 0 } id
            && !UserProfile.HasTriggerParam(SalesController.Announced + id) && sale.IsOfUse());

    public override bool HasInfoToShow() => dialogController.IsQuiet() && Next != null;

    public override void ShowInfo()
    {
        // Next searches anew on each read, so this relies on HasInfoToShow having just been true.
        var sale = Next!;
        dialogController.OpenDialog(new(Dialog.SaleAnnouncement, sale, () => informationController!.Unblock()));
        // From here on Next skips this sale and can move on to another one.
        UserProfile.SetTriggerParams([SalesController.Announced + sale.Template.announcementId], ["true"]);
    }
}
