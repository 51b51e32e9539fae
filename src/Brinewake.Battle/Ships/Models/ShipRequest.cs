namespace Brinewake.Battle.Ships.Models;

/// <summary>Loads a ship into the battle scene.</summary>
public sealed class ShipRequest(ProfileData profile, ShipData shipData, bool isEnemy, SceneObject spawnPoint)
{
    bool shipInited;

    public ShipObject? ShipObject { get; private set; }
    /// <summary>The ship does not exist, so the battle cannot take place.</summary>
    public bool Failed { get; private set; }
    /// <summary>All items are loaded, and so are the effects of the guns, so that no shot is without them.</summary>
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
