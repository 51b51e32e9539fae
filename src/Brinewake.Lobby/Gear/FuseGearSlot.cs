/*
 * Holds at most one gear card, which SetItem creates or refills and RemoveItem destroys; a result
 * slot shows its card half transparent, as a preview, in place of the forge background.
 */
namespace Brinewake.Lobby.Gear;

/// <summary>A place for a piece to be fused, or for the result.</summary>
public sealed class FuseGearSlot : Component
{
    public required SceneObject gearContainer, plusSign;
    public SceneObject? forgeBack;
    public required Template<GearItem> gearPrefab;
    public bool resultSlot;

    public GearItem? InstalledGearItem { get; private set; }
    public ShipGearData? Gear => InstalledGearItem?.Data;

    public void SetItem(ShipGearData gear, Action<GearItem>? onClick)
    {
        InstalledGearItem ??= gearPrefab.Copy(gearContainer);
        InstalledGearItem.Init(gear, GearItem.State.Info, onClick);
        ShowPlusSign(false);
        if (!resultSlot) return;
        // Has to follow GearItem.Init, which makes the card opaque again.
        InstalledGearItem.EnableSemiTransparent(true);
        forgeBack?.Active = false;
    }

    public void RemoveItem()
    {
        if (resultSlot) forgeBack?.Active = true;
        ShowPlusSign(true);
        InstalledGearItem?.Object.Destroy();
        InstalledGearItem = null;
    }

    /// <summary>
    /// A result slot keeps its plus hidden whatever is asked, as the player puts nothing there.
    /// </summary>
    public void ShowPlusSign(bool value) => plusSign.Active = value && !resultSlot;
}
