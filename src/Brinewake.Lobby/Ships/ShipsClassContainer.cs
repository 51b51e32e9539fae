namespace Brinewake.Lobby.Ships;

/// <summary>All ships of one class, under its name.</summary>
public sealed class ShipsClassContainer : Component
{
    public required LocalizationKey className;
    public required SceneObject container;

    public void Init(ShipClass shipClass) => className.SetTextId(ShipClassHelper.GetLocalizationKeyPlural(shipClass));
}
