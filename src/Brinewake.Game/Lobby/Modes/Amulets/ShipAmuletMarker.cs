/*
 * Loads an amulet's small icon and sets it if the marker still exists when it arrives.
 */
namespace Brinewake.Lobby.Modes.Amulets;

/// <summary>An amulet on a ship.</summary>
public sealed class ShipAmuletMarker : Component
{
    public required Image icon;

    public void Init(string amuletId) => AmuletsTemplateList.Get(amuletId).LoadSmallIconAsync(sprite => { if (this.Exists()) icon.Sprite = sprite; });
}
