/*
 * Holds the ShopProduct entries and changes nothing that AbstractTemplateList provides.
 */
namespace Brinewake.Data.Sales;

public sealed class ShopContentList : AbstractTemplateList<ShopContentList, ShopProduct>;
