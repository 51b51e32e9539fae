/*
 * Reads the shop sales from the ShopSales table, without old deserialization.
 */
namespace Brinewake.Core.Shop.Sales;

public sealed class ShopSalesList : AbstractTemplateList<ShopSalesList, ShopSale>
{
    public override bool UseOldDeserialization => false;
    public override string GetFileName() => "ShopSales";
}
