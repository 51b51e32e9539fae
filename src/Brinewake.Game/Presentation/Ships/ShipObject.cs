/*
 * Gathers the parts of a visible ship, so that other code reaches the deck grid, collider,
 * renderer, buoyancy and ability visuals through one component. The required parts have to be
 * assigned when it is created. Captain and AnimationsContainer can be null, so code that uses them
 * has to check first.
 */
namespace Brinewake.Presentation.Ships;

/// <summary>The visible ship: its deck with all models on it, and what happens to its hull.</summary>
public sealed class ShipObject : Component
{
    public required ShipEquipmentGrid equipmentGrid;
    public required ShipBuoyancyManager shipBuoyancyManager;
    public required BoxVolume shipCollider;
    public required SceneObject captainSpawnPoint, effectsHolder, rotationObject;
    public required ShipRenderer shipRenderer;
    public float sideOffset, furthestSize, boardingSize;
    public BaseAbilityVisualLogic[] abilitiesVisualLogic = [];

    public event Action? onCaptainLoaded;

    /// <summary>
    /// The sides lie on the x axis at equal distances: a sideOffset of 2 gives x = -2 here and x =
    /// 2 for the right side.
    /// </summary>
    public Vector3 LeftSideOffset => new(-sideOffset, 0, 0);
    public Vector3 RightSideOffset => new(sideOffset, 0, 0);
    public ShipEquipmentGrid EquipmentGrid => equipmentGrid;
    public BoxVolume Collider => shipCollider;
    public CaptainBattleModel? Captain { get; private set; }
    /// <summary>Follows the ship's place and heading, not its rolling.</summary>
    public SceneObject? AnimationsContainer { get; private set; }
    public SceneObject EffectsHolder => effectsHolder;
    public ShipRenderer ShipRenderer => shipRenderer;
    public ShipBuoyancyManager ShipBuoyancyManager => shipBuoyancyManager;

    /// <summary>
    /// Returns the first entry that is a T or derives from it, so the order of abilitiesVisualLogic
    /// decides when two match. The result is null when none does, and callers must allow for that.
    /// </summary>
    public T? GetAbilityVisualLogic<T>() where T : BaseAbilityVisualLogic => abilitiesVisualLogic.OfType<T>().FirstOrDefault();
    public void SetMovementEffects(bool value) { }
    public void SetDamagedEffects() { }
    public void Sink() { }
    public void Rotate(Vector3 rotation) { }
    public void SetActive(bool value) => Object.Active = value;
    public void SmoothTeleportLocal(Vector3 localPosition) { }
    public SceneObject CreateFakeTarget() => throw new NotImplementedException();
    public SceneObject CreateFakeTarget(Vector3 position) => throw new NotImplementedException();
    public ShipHoleBattleModel CreateShipHoleObject(SceneObject spawnPoint, Vector3 position) => throw new NotImplementedException();
    public Fire CreateFire(SceneObject spawnPoint, Vector3 position) => throw new NotImplementedException();
}
