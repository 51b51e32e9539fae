namespace Brinewake.Lobby.Ships;

/// <summary>A ship with its deck and what it carries, for the choice between two.</summary>
public sealed class ShipCardWithGrid : ShipSwapInfo
{
    public required Image icon;

    public override void Setup(Ship ship)
    {
        base.Setup(ship);
        ResourcesManager.ItemsIconsFactory.GetIconAsync(ShipTemplate, sprite => { if (this.Exists()) icon.Sprite = sprite; });
    }
}
