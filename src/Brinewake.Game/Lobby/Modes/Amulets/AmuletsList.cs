/*
 * Keeps one marker for each amulet in the ship's default storage. Init and the global change event
 * both end in OnShipAmuletsChanged, which reads the storage afresh and matches the markers to it.
 */
namespace Brinewake.Lobby.Modes.Amulets;

/// <summary>The amulets on one ship, as small pictures.</summary>
public sealed class AmuletsList : Component
{
    readonly List<ShipAmuletMarker> amuletMarkers = [];
    string shipId = "";

    public required SceneObject amuletsContainer;
    public required Template<ShipAmuletMarker> amuletTemplate;
    /// <summary>For markers that can be clicked.</summary>
    public AmuletDescriptionPopup? descriptionPopup;

    protected override void OnCreated() => GlobalEventManager.Subscribe(GlobalEvents.ShipAmuletsChanged, OnShipAmuletsChanged);
    protected override void OnDestroyed() => GlobalEventManager.Unsubscribe(GlobalEvents.ShipAmuletsChanged, OnShipAmuletsChanged);

    public void Init(string shipId)
    {
        this.shipId = shipId;
        OnShipAmuletsChanged(shipId);
    }

    void OnShipAmuletsChanged(object? changedShip)
    {
        // The event is global, so changes to other ships are passed over, as is a payload that is
        // null or no string.
        if (changedShip as string != shipId) return;
        var amulets = UserProfile.Instance.amuletsStorage.GetShipAmulets(shipId, AmuletStorageType.Default);
        // Markers are reused: going from 3 amulets to 1 destroys the last two, and the one left is
        // set up again below.
        while (amuletMarkers.Count > amulets.Count)
        {
            amuletMarkers[^1].Object.Destroy();
            amuletMarkers.RemoveAt(amuletMarkers.Count - 1);
        }
        while (amuletMarkers.Count < amulets.Count) amuletMarkers.Add(amuletTemplate.Copy(amuletsContainer));
        for (var i = 0; i < amulets.Count; i++) amuletMarkers[i].Init(amulets[i]);
    }
}
