/*
 * Makes the ShopProduct rows available through the shared template list base.
 */
namespace Brinewake.Core.Shop;

public sealed class ShopContentList : AbstractTemplateList<ShopContentList, ShopProduct>;
