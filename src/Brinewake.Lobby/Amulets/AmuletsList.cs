/*
 * Keeps one icon for each known amulet of a ship and refreshes the row through a global event.
 * Init stores the ship's id and calls the event's handler itself, so the first display and later
 * changes take the same path.
 */
namespace Brinewake.Lobby.Amulets;

/// <summary>The amulets on one ship, as small icons.</summary>
public sealed class AmuletsList : Component
{
    readonly List<ShipAmuletMarker> amuletMarkers = [];
    string shipId = "";

    public required SceneObject amuletsContainer;
    public required Template<ShipAmuletMarker> amuletTemplate;
    /// <summary>Set if the icons can be clicked for a description.</summary>
    public AmuletDescriptionPopup? descriptionPopup;

    protected override void OnCreated() => this.Listen(GlobalEvents.ShipAmuletsChanged, OnShipAmuletsChanged);

    public void Init(string shipId)
    {
        this.shipId = shipId;
        OnShipAmuletsChanged(shipId);
    }

    void OnShipAmuletsChanged(object? changedShip)
    {
        // The event may concern another ship, and a payload that is not a string matches no id.
        if (changedShip as string != shipId) return;
        var amulets = UserProfile.Instance.amuletsStorage.GetShipAmulets(shipId, AmuletStorageType.Default);
        Show(amulets, amuletMarkers, amuletTemplate, amuletsContainer);
        // Otherwise an empty list would take a gap in its row.
        Rect.Loose = amulets.Count == 0;
    }

    public static void Show(List<string> amulets, List<ShipAmuletMarker> markers, Template<ShipAmuletMarker> template, SceneObject container)
    {
        // Ids without a template go first, since each marker looks its template up. With three
        // markers and one id left, the last two are destroyed and the first is reused.
        amulets = amulets.FindAll(AmuletsTemplateList.Contains);
        while (markers.Count > amulets.Count)
        {
            markers[^1].Object.Destroy();
            markers.RemoveAt(markers.Count - 1);
        }
        while (markers.Count < amulets.Count) markers.Add(template.Copy(container));
        for (var i = 0; i < amulets.Count; i++) markers[i].Init(amulets[i]);
    }
}
