namespace Brinewake.Lobby.Ships;

/// <summary>A ship with its deck and equipment, for comparing two ships.</summary>
public sealed class ShipCardWithGrid : ShipSwapInfo
{
    public required Image icon;
    public required LocalizationKey shipName;

    public override void Setup(Ship ship)
    {
        base.Setup(ship);
        shipName.SetTextId(ShipTemplate.GetLocalizationNameKey());
        icon.ShowIcon(ShipTemplate);
    }
}
