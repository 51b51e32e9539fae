namespace Brinewake.Lobby.Equipment;

/// <summary>A gun with marks where sailors reload it.</summary>
public sealed class WeaponItem : BaseItem
{
    readonly List<NodeHighlight> reloadNodes = [];
    Routine? waitAndSendEvent;

    public required Template<NodeHighlight> nodePrefab;

    public override void Init(AbstractEquipment equipment, EquipmentGrid grid, ItemViewType viewType)
    {
        base.Init(equipment, grid, viewType);
        if (equipment.settings is not WeaponSettings places) return;
        foreach (var point in places.crewSpecialPoints.Where(point => point.param == ItemParam.Reload))
        {
            var mark = nodePrefab.Copy(modelPlace);
            mark.Object.Position = new Vector3(point.offset.X, 0, point.offset.Y) * grid.Plane.cell / modelPlace.Scale.X;
            mark.SetColor(NodeHighlight.State.View);
            reloadNodes.Add(mark);
        }
        UpdateReloadNodes(isDrag: false);
    }

    /// <summary>Where guns share a place, another gun's mark can now appear instead.</summary>
    protected override void OnDestroyed()
    {
        reloadNodes.ForEach(mark => mark.ChangeType(NodeHighlight.Type.Inactive));
        LobbyEventManager.SendEvent(LobbyEvents.UpdateVisualNode, false);
    }

    protected override void OnMove() => UpdateReloadNodes(isDrag: true);
    protected override void OnDragEnded() => UpdateReloadNodes(isDrag: false);

    /// <summary>Delayed until all items have been placed in this frame, so that each mark can tell whether it is needed.</summary>
    void UpdateReloadNodes(bool isDrag)
    {
        waitAndSendEvent?.Stop();
        waitAndSendEvent = Run(Tell(isDrag));
    }

    static IEnumerator<Wait> Tell(bool isDrag)
    {
        yield return Wait.FrameEnd;
        LobbyEventManager.SendEvent(LobbyEvents.UpdateVisualNode, isDrag);
    }
}
