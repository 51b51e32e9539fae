/*
 * Edits one map's zones on a canvas and stores them as sheet rows. The text form "name=x z,x z"
 * links the parts: State writes it, Show rebuilds the scene from it, and the undo stack and the
 * saved baseline consist of it. Edits change the container's points, polygons or zones, and Redraw
 * then brings shapes, borders and handles up to date. Remember must run before a change, so that
 * undo gets the state from before it.
 */
using System.Globalization;
using Brinewake.Lobby.Developers.ShipGrid;

namespace Brinewake.Lobby.Developers.MapZones;

/// <summary>
/// Edits the zones of a map by hand: corners can be dragged, and clicking a border adds a corner. A corner dropped on another one is merged with it.
/// The outlines are saved as rows of a sheet.
/// </summary>
public sealed class GDMapZoneEditor : Component
{
    const string Sheet = "Editor/MapZones", Outline = "outline", Map = "map";
    static readonly Colour handle = new(255, 255, 255), jointHandle = new(255, 203, 69);

    /// <summary>
    /// Complete states of the current map, the latest on top. Load clears them, so undo cannot
    /// bring one map's zones into another.
    /// </summary>
    readonly Stack<string[]> undo = new();
    int[] maps = [];
    /// <summary>
    /// An index into maps, not the map's own number, which MapId gives.
    /// </summary>
    int map;
    /// <summary>The zones as last saved.</summary>
    string[] saved = [];
    Workshop? workshop;
    MapEditorContainer container = null!;
    SceneObject handles = null!;
    MapZone? selected;
    /// <summary>
    /// The corner being dragged, or null if no drag is going on or it did not begin on a corner.
    /// </summary>
    Point? pulled;

    public required ZoneCanvas canvas;
    public required Template<SceneObject> mapTemplate;
    public required Dropdown mapsDropdown;
    public required TextInput zoneName;
    public required Text info;
    public required UnsavedWork unsaved;
    public required InfoPopup popup;

    void Construct(Workshop? workshop) => this.workshop = workshop;

    protected override void OnStarted()
    {
        GameDataLoader.Instance.CheckDataIsLoaded();
        maps = CampaignTemplateList.GetAllMapsIndexes();
        mapsDropdown.Changed += chosen =>
        {
            // Sets the dropdown back to the loaded map until the load really runs; Load then shows
            // the chosen one.
            ShowName();
            unsaved.Before(() => Load(chosen));
        };
        // Compares the written form, so moving a corner from 1 to 1.001 is no change.
        unsaved.IsThere = () => !State.SequenceEqual(saved);
        canvas.Clicked += OnCanvasClick;
        canvas.DragBegun += pointer => pulled = Begin(PointUnder(pointer));
        canvas.Dragged += Pull;
        canvas.DragEnded += LetGo;
        zoneName.Submitted += Rename;
        Load(0);
    }

    // ---- converting rows and zones

    string MapId => $"{maps[map]}";
    void ShowName() => mapsDropdown.Fill(maps.Select(one => Localization.Instance.Get($"map_name_{one}")), map);

    void Load(int chosen)
    {
        map = chosen;
        ShowName();
        undo.Clear();
        var rows = workshop?.Sheets.Read(Sheet).Where(row => row.GetValueOrDefault(Map) == MapId).ToList() ?? [];
        Show([.. rows.Select(row => row["id"] + "=" + row[Outline])]);
        // The baseline comes from State and not from the sheet's text, so that a different number
        // format there does not make a freshly loaded map look changed.
        saved = State;
    }

    /// <param name="state">Each zone as "name=x z,x z,x z".</param>
    void Show(string[] state)
    {
        // Keeps the selection by index, because the zone objects are about to be replaced. On the
        // first load nothing is selected, so the container, which is still null, is not touched.
        // An index of -1 or past the end selects nothing below.
        var index = selected is { } before ? container.GetPolygonIndex(before) : -1;
        canvas.Object.DestroyChildren();
        container = mapTemplate.Copy(canvas.Object).Find<MapEditorContainer>()!;
        handles = new(World, "handles", container.Object);
        foreach (var zone in state) AddZone(zone.Split('='));
        // Must follow the last AddZone, because it builds the points and polygons from the shapes
        // filled there. Select then redraws.
        container.CollectData();
        Select(container.zones.ElementAtOrDefault(index));
    }

    /// <summary>
    /// Takes the name and the outline: "a=0 0,8 0,0 8" gives the zone a with corners (0, 0, 0), (8,
    /// 0, 0) and (0, 0, 8). The container's rotation is applied so that the zone lies in its plane.
    /// </summary>
    void AddZone(string[] zone)
    {
        var made = container.zoneTemplate.Copy(container.Object.Parent!);
        made.Object.Name = zone[0];
        made.Object.WorldRotation = container.Object.WorldRotation;
        made.GetShapeCreator().shape.AddRange(zone[1].Split(',').Select(corner => corner.Split(' '))
            .Select(corner => new Vector3(Number(corner[0]), 0, Number(corner[1]))));
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    static string NameOf(string zone) => zone.Split('=')[0];
    /// <summary>
    /// Zones and polygons are paired by index, so the two lists must stay in step.
    /// </summary>
    string[] State => [.. container.zones.Zip(container.polygons, (zone, polygon) => zone.Object.Name + "=" + Write(polygon))];

    /// <summary>
    /// Height is dropped and at most two decimals are kept: (1.256, 0, 3) becomes "1.26 3".
    /// </summary>
    static string Write(Polygon polygon) =>
        string.Join(',',
            polygon.points.Select(point => string.Create(CultureInfo.InvariantCulture, $"{point.position.X:0.##} {point.position.Z:0.##}")));

    public void OnSave()
    {
        try
        {
            // A zone deleted or renamed since the last save leaves its old name here, and that row
            // is sent with null instead of values.
            var gone = saved.Select(NameOf).Except(container.zones.Select(zone => zone.Object.Name)).Select(id => new SheetChange(id, null)).ToList();
            var kept = container.zones.Zip(container.polygons,
                (zone, polygon) => new SheetChange(zone.Object.Name, new Dictionary<string, string> { [Map] = MapId, [Outline] = Write(polygon) }));
            workshop!.Sheets.Save(Sheet, [.. gone, .. kept]);
            // Reached only if Save did not throw, so a rejected save still counts as unsaved work.
            saved = State;
            popup.ShowInfo($"{saved.Length} zones are saved");
        }
        catch (BadDataException fault) { popup.ShowError(fault.Message); }
    }

    // ---- changes

    void Remember() => undo.Push(State);

    public void OnUndo()
    {
        // Show pushes nothing, so repeated undo goes further back until the stack is empty.
        if (undo.TryPop(out var before)) Show(before);
    }

    void Redraw()
    {
        // Writes the points back into the shapes first, so that the zones match the handles drawn
        // below.
        container.UpdateShapeHolders();
        foreach (var zone in container.zones) zone.SetState(zone == selected ? MapZone.MapZoneState.Selected : MapZone.MapZoneState.Closed);
        handles.DestroyChildren();
        for (var i = 0; i < container.points.Count; i++) AddHandle(container.points[i], container.IsJointPoint(i));
        info.Value = $"{container.zones.Count} zones, {container.points.Count} corners";
    }

    void AddHandle(Point point, bool isJoint)
    {
        var mark = new SceneObject(World, "handle", handles) { Position = point.position }.Add<Patch>();
        (mark.Order, mark.Colour) = (3, isJoint ? jointHandle : handle);
        // The handle is drawn at half the radius in which PointUnder finds it, as a ring of 12
        // corners 30 degrees apart.
        var radius = container.pointRadius / 2;
        mark.Points = [.. Enumerable.Range(0, 12).Select(i => new Vector3(MathF.Cos(i * MathF.PI / 6), 0, MathF.Sin(i * MathF.PI / 6)) * radius)];
    }

    void Select(MapZone? zone)
    {
        selected = zone;
        zoneName.Value = zone?.Object.Name ?? "";
        Redraw();
    }

    void Rename(string name)
    {
        // Without this test an unchanged name would be refused, since IsTaken would find the zone
        // itself.
        if (selected == null || name == selected.Object.Name) return;
        // The equals sign separates name and outline in the state text, so a name must not contain
        // it.
        if (name.Length == 0 || name.Contains('=') || IsTaken(name))
        {
            popup.ShowError($"'{name}' cannot be the name of this zone");
            zoneName.Value = selected.Object.Name;
            return;
        }
        Remember();
        selected.Object.Name = name;
    }

    /// <summary>All maps share one sheet, so names must be unique.</summary>
    bool IsTaken(string name) =>
        container.zones.Exists(zone => zone.Object.Name == name)
        || workshop?.Sheets.Read(Sheet).Any(row => row["id"] == name && row.GetValueOrDefault(Map) != MapId) == true;

    public void OnNewZone()
    {
        Remember();
        var number = 1;
        // Saved names are skipped too, so the name of a zone deleted since the last save is not
        // reused. On map 3, with zone_3_1 saved and zone_3_2 on the canvas, the new zone is
        // zone_3_3.
        while (container.zones.Exists(zone => zone.Object.Name == $"zone_{MapId}_{number}")
            || saved.Select(NameOf).Contains($"zone_{MapId}_{number}"))
            number++;
        var made = container.CreateNewPolygon(FreePlace());
        made.Name = $"zone_{MapId}_{number}";
        Select(made.Get<MapZone>());
    }

    /// <summary>The first free place, row by row from the upper left, so that a new zone does not merge with an existing one.</summary>
    Vector3 FreePlace()
    {
        const int Rows = 2, Columns = 5;
        // With a size of 8 the step is 10: x runs from -25 to 15, and z is 0 in the first row and
        // -10 in the second.
        var step = container.newMeshSize * 1.25f;
        var places = Enumerable.Range(0, Rows * Columns)
            .Select(i => new Vector3((i % Columns - Columns / 2f) * step, 0, (Rows / 2f - 1 - i / Columns) * step));
        // A place is free if no corner is nearer than the size of a new zone. With all ten places
        // taken, the result is the origin.
        return places.FirstOrDefault(place => !container.points.Exists(point => Vector3.Distance(point.position, place) < container.newMeshSize));
    }

    public void OnDeleteZone()
    {
        if (selected == null) return;
        Remember();
        container.DeletePolygon(container.GetPolygonIndex(selected)).Destroy();
        Select(null);
    }

    // ---- input

    Vector3 PlaceUnder(Pointer pointer) =>
        container.Object.ToLocal(container.CalculateIntersectPosition(new(new(pointer.Position, -1), Vector3.UnitZ)));

    Point? PointUnder(Pointer pointer)
    {
        var at = PlaceUnder(pointer);
        // The nearest corner within reach wins, and MinBy gives null if there is none.
        return container.points.Where(point => Vector3.Distance(point.position, at) <= container.pointRadius)
            .MinBy(point => Vector3.Distance(point.position, at));
    }

    /// <summary>The left button selects a border or a zone, the right button removes a corner.</summary>
    void OnCanvasClick(Pointer pointer)
    {
        // The order of the cases matters: a corner under the pointer rules out the left button's
        // actions, and a border within reach gets a new corner before a zone can be selected.
        var (at, point) = (PlaceUnder(pointer), PointUnder(pointer));
        if (pointer.Button == 1 && point != null) Remove(point);
        else if (pointer.Button == 0 && point == null && container.FindNearestLine(at, out var line, out var polygon))
        {
            Remember();
            container.AddPointOnLine(polygon, line, at);
            Redraw();
        }
        else if (pointer.Button == 0 && point == null)
            Select(container.zones.Find(zone => zone.GetShapeCreator().meshCollider
                .Contains(zone.Object.ToLocal(Vector3.Transform(at, container.Object.ToWorld)))));
    }

    void Remove(Point point)
    {
        // Checks all zones that use the corner, because a shared one disappears from each of them.
        // A triangle therefore also protects the corners it shares with a larger neighbour.
        if (container.polygons.Exists(polygon => polygon.points.Contains(point) && polygon.points.Count <= 3))
        {
            popup.ShowError("A zone needs three corners");
            return;
        }
        Remember();
        container.RemovePoint(container.points.IndexOf(point));
        Redraw();
    }

    /// <summary>
    /// Remembers the state once per drag, so that one undo takes back the whole movement.
    /// </summary>
    Point? Begin(Point? point)
    {
        if (point != null) Remember();
        return point;
    }

    void Pull(Pointer pointer)
    {
        if (pulled == null) return;
        pulled.position = PlaceUnder(pointer);
        Redraw();
    }

    /// <summary>Dropped on another corner, the two are merged.</summary>
    void LetGo()
    {
        if (pulled == null) return;
        // Corners of the same zone are not merged, because that zone would then hold one corner
        // twice.
        if (container.points.Find(point => point != pulled && point.Distance(pulled) <= container.pointRadius
            && !container.polygons.Exists(polygon => polygon.points.Contains(point) && polygon.points.Contains(pulled))) is { } other)
        {
            // Equal positions alone do not merge the corners. UpdateShapeHolders writes the new
            // position into the shapes, and CollectData then reads them again and makes one Point
            // of both. In the reverse order it would read the position from before the drop.
            pulled.position = other.position;
            container.UpdateShapeHolders();
            container.CollectData();
        }
        pulled = null;
        Redraw();
    }
}
