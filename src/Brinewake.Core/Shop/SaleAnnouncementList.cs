/*
 * Reads sale announcements from the ShopSalesAnnouncements table, with the old deserialization
 * switched off.
 */
namespace Brinewake.Core.Shop;

public sealed class SaleAnnouncementList : AbstractTemplateList<SaleAnnouncementList, SaleAnnouncement>
{
    public override bool UseOldDeserialization => false;
    public override string GetFileName() => "ShopSalesAnnouncements";
}
