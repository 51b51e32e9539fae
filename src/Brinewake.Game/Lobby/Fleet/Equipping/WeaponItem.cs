/*
 * Creates a mark for each Reload point in the gun's settings and switches them all together. Init
 * makes the marks once; after that a change of drag state or of the equipping layer leads to
 * ShowPlaces, which shows them if either condition holds.
 */
namespace Brinewake.Lobby.Fleet.Equipping;

/// <summary>A gun. While it is dragged, and while the player places crew, marks show where sailors load it.</summary>
public sealed class WeaponItem : BaseItem
{
    readonly List<NodeHighlight> reloadNodes = [];
    bool isCrewChosen;

    public required Template<NodeHighlight> nodePrefab;

    protected override void OnCreated()
    {
        base.OnCreated();
        LobbyEventManager.Subscribe(LobbyEvents.EquipLayerChanged, OnLayerChanged);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LobbyEventManager.Unsubscribe(LobbyEvents.EquipLayerChanged, OnLayerChanged);
    }

    public override void Init(AbstractEquipment equipment, EquipmentGrid grid)
    {
        base.Init(equipment, grid);
        if (equipment.settings is not WeaponSettings places) return;
        foreach (var point in places.crewSpecialPoints.Where(point => point.param == ItemParam.Reload))
        {
            var mark = nodePrefab.Copy(modelPlace);
            // The offset counts cells. Dividing by the model's scale cancels the scaling the mark
            // inherits as its child: offset 2, cell 1 and scale 0.5 give a local 4.
            mark.Object.Position = new Vector3(point.offset.X, 0, point.offset.Y) * grid.Plane.cell / modelPlace.Scale.X;
            mark.SetColor(NodeHighlight.State.View);
            reloadNodes.Add(mark);
        }
        ShowPlaces();
    }

    void OnLayerChanged(object? layer)
    {
        // Only a boxed int 0 matches; null or any other value hides the marks unless the gun is
        // dragged.
        isCrewChosen = layer is 0;
        ShowPlaces();
    }

    protected override void OnDragged(bool value) => ShowPlaces();

    void ShowPlaces()
    {
        foreach (var mark in reloadNodes) mark.Object.Active = IsDragged || isCrewChosen;
    }
}
