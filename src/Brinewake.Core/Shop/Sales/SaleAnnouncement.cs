/*
 * Describes one sale announcement through its view, text keys, images and bonus value, each read
 * from its own table column. The texts start empty, not null.
 */
namespace Brinewake.Core.Shop.Sales;

public sealed class SaleAnnouncement : AbstractTemplate
{
    /// <summary>The view in which it is shown.</summary>
    [Column("prefab_id")] public string prefabId = "";
    [Column("header")] public string headerKey = "";
    [Column("description")] public string descriptionKey = "";
    [Column("button_key")] public string buttonKey = "";
    [Column("background")] public string backgroundImage = "";
    [Column("resource_image")] public string resourceImage = "";
    [Column("character_image")] public string characterImage = "";
    [Column("bonus_value")] public string bonusValue = "";
}
