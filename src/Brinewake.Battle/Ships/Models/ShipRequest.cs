namespace Brinewake.Battle.Ships.Models;

/// <summary>A battle ship on its way into the scene.</summary>
public sealed class ShipRequest(ProfileData profile, ShipData shipData, bool isEnemy, SceneObject spawnPoint)
{
    bool shipInited;

    public ShipObject? ShipObject { get; private set; }
    /// <summary>There is no such ship; the battle cannot be fought.</summary>
    public bool Failed { get; private set; }
    /// <summary>All is on deck, and the guns have their effects: no shot must be without one.</summary>
    public bool IsCompleted => ShipObject.Exists() && shipInited && EffectLoads.AllArrived;

    public void Send() => ResourcesManager.ShipsFactory.GetOriginalAssetAsync(shipData.GetModelId(), OnShipLoaded, () => Failed = true);

    void OnShipLoaded(Template<SceneObject> template)
    {
        if (spawnPoint.Destroyed) return;
        var ship = new Ship(shipData, isEnemy, profile);
        ShipObject = template.Copy(spawnPoint).Get<ShipObject>()!;
        ShipObject.Object.Position -= isEnemy ? ShipObject.LeftSideOffset : ShipObject.RightSideOffset;
        ShipObject.SetActive(true);
        ShipObject.Init(ship, true, new(showSails: true, showCaptain: true), () => shipInited = true);
        ShipObject.SetMovementEffects(true);
    }
}
