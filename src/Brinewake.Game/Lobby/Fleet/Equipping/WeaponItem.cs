namespace Brinewake.Lobby.Fleet.Equipping;

/// <summary>A gun, with marks where sailors load it.</summary>
public sealed class WeaponItem : BaseItem
{
    readonly List<NodeHighlight> reloadNodes = [];

    public required Template<NodeHighlight> nodePrefab;

    public override void Init(AbstractEquipment equipment, EquipmentGrid grid)
    {
        base.Init(equipment, grid);
        if (equipment.settings is not WeaponSettings places) return;
        foreach (var point in places.crewSpecialPoints.Where(point => point.param == ItemParam.Reload))
        {
            var mark = nodePrefab.Copy(modelPlace);
            mark.Object.Position = new Vector3(point.offset.X, 0, point.offset.Y) * grid.Plane.cell / modelPlace.Scale.X;
            reloadNodes.Add(mark);
        }
    }
}
