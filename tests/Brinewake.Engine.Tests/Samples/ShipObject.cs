/*
 * Holds the parts and measures of a ship and switches the decor of its upgrades.
 */
namespace Brinewake.Engine.Tests.Samples;

public sealed class ShipObject : Component
{
    public required ShipEquipmentGrid EquipmentGrid;
    public required Volume ShipCollider;
    public required SceneObject CaptainSpawnPoint, RotationObject, EffectsHolder, LeftSidePoint, RightSidePoint;
    public required SceneObject[] ExplosionPoints;
    public UpgradeDecor[] UpgradeDecor = [];
    public float SideOffset, CameraDistance = 50, FurthestSize, BoardingSize, MinExplosionDelay, MaxExplosionDelay;

    public void ShowUpgradeDecor(int upgrade, bool show)
    {
        // Upgrades count from 1 and the array from 0; numbers without decor are ignored.
        if (upgrade < 1 || upgrade > UpgradeDecor.Length) return;
        foreach (var thing in UpgradeDecor[upgrade - 1].Show) thing.Active = show;
        // Takes the opposite state, so show = false brings these things back.
        foreach (var thing in UpgradeDecor[upgrade - 1].Hide) thing.Active = !show;
    }
}
