namespace Brinewake.Core.Shop.Sales;

public sealed class BonusData
{
    [Column("category")] public ShopCategory shopCategory;
    [Column("type")] public BonusType type;
    /// <summary>A reward tag, or a multiplier for the gems.</summary>
    [Column("value")] public string value = "";
}
