/*
 * Builds a Ship from the record to obtain its total health and hands the same ship to the picture
 * panel. Other kinds of data are logged as an error and leave the display unchanged, although Data
 * already refers to them.
 */
namespace Brinewake.Lobby.Items;

/// <summary>A ship's card with picture, name and hull health.</summary>
public sealed class InventoryEquipmentCard : Component
{
    public required Text healthLabel;
    public required SceneObject healthPanel;
    public required InventoryEquipmentPanel shipPanel;

    public AbstractData? Data { get; private set; }

    public void Configure(AbstractData data, RewardCardContainer? cardContainer)
    {
        Data = data;
        if (data is not ShipData record)
        {
            World.Log.Error("Wrong data type");
            return;
        }
        var ship = new Ship(record, false, UserProfile.Instance);
        healthLabel.Value = ship.TotalHp.FormatNumber(1);
        healthPanel.Active = true;
        shipPanel.Initialize(ship);
        cardContainer?.itemName?.SetTextId(record.template.GetLocalizationNameKey());
    }
}
