/*
 * Tests the geometry of map zones and the editor that keeps them in a sheet. The geometry tests
 * work on a MapEditorContainer copied from its template; outlines are first put into zone shapes,
 * and CollectData then turns them into points and polygons that neighbours share. The editor tests
 * open GDMapZoneEditor through ToolTest, click as a user would, and read the result from its info
 * line or from the sheets in memory.
 */
using Brinewake.Lobby.Developers.MapZones;

namespace Brinewake.Game.Tests.Developers;

public class MapZoneTests : ToolTest
{
    MapEditorContainer map = null!;

    [SetUp]
    public void OpenMap()
    {
        map = World.Templates.Copy("developers/zone_map", World.Root).Find<MapEditorContainer>()!;
        // This is the length of the two straight sides of a new zone: 8 gives the corners 0,0 and
        // 8,0 and 0,8.
        map.newMeshSize = 8;
    }

    /// <summary>Two squares that share the border x = 10. The corners of the second are in the opposite order.</summary>
    void AddSquares()
    {
        Add(new(0, 0, 0), new(10, 0, 0), new(10, 0, 10), new(0, 0, 10));
        // Two corners are 0.01 off on purpose. CollectData must still take them for the corners of
        // the first square.
        Add(new(10.01f, 0, 0), new(10, 0, 10.01f), new(20, 0, 10), new(20, 0, 0));
        map.CollectData();
    }

    void Add(params Vector3[] outline)
    {
        var zone = map.zoneTemplate.Copy(map.Object.Parent!);
        zone.Object.WorldRotation = map.Object.WorldRotation;
        zone.GetShapeCreator().shape.AddRange(outline);
    }

    [Test]
    public void Neighbours_share_their_corners_and_whatever_is_added_to_their_border()
    {
        AddSquares();
        // Four corners and four corners make six points, because the two on the border are counted
        // once and belong to both squares.
        Assert.That((map.points.Count, map.points.Count(point => map.IsJointPoint(map.points.IndexOf(point)))), Is.EqualTo((6, 2)));
        Assert.That(map.FindNearestLine(new(9, 0, 5), out var line, out var zone), Is.True);
        // Only one zone and one of its lines are given, yet 10,5 must turn up in both polygons,
        // between the two shared corners.
        map.AddPointOnLine(zone, line, new(10, 0, 5));
        Assert.That(map.polygons.Select(polygon => string.Join(' ', polygon.points.Select(point => $"{point.position.X:0},{point.position.Z:0}"))),
            Is.EqualTo(new[] { "0,0 10,0 10,5 10,10 0,10", "10,0 10,5 10,10 20,10 20,0" }));
        Assert.That(map.FindNearestLine(new(5, 0, -2), out _, out _), Is.False, "as far away as an edge may not be");
    }

    [Test]
    public void Corners_of_a_deleted_zone_stay_while_another_has_them()
    {
        AddSquares();
        // Of the six points only the two that the first square had to itself go. Removing the
        // remaining four one by one must then take the last polygon and its zone along.
        map.DeletePolygon(0).Destroy();
        Assert.That((map.points.Count, map.zones.Count), Is.EqualTo((4, 1)));
        while (map.points.Count > 0) map.RemovePoint(0);
        Assert.That((map.polygons.Count, map.zones.Count), Is.EqualTo((0, 0)));
    }

    [Test]
    public void A_corner_goes_into_the_nearest_edge_that_it_can_reach()
    {
        var made = map.CreateNewPolygon(Vector3.Zero);
        Assert.That(made.Get<ShapeCreator>()!.shape, Is.EqualTo(new[] { Vector3.Zero, new Vector3(8, 0, 0), new Vector3(0, 0, 8) }));
        // The point lies 3 outside the middle of the edge from 0,0 to 8,0, so it must go between
        // these two and become the second corner.
        map.AddPointToPolygon(0, new Vector3(4, 0, -3));
        Assert.That(map.polygons[0].points[1].position, Is.EqualTo(new Vector3(4, 0, -3)));
    }

    [Test]
    public void Triangles_cover_a_bent_outline_and_nothing_else()
    {
        // An outline of six corners gives 6 - 2 = 4 triangles. The point 3,6 lies in the notch,
        // which must stay uncovered whichever way round the corners are listed.
        Vector3[] hook = [new(0, 0, 0), new(9, 0, 0), new(9, 0, 9), new(6, 0, 9), new(6, 0, 3), new(0, 0, 3)];
        foreach (var outline in new[] { hook, [.. hook.Reverse()] })
        {
            var mesh = Triangulator.Triangulate(outline);
            Assert.That((mesh.Triangles.Length / 3, mesh.Contains(new(1, 0, 1)), mesh.Contains(new(7, 0, 8)), mesh.Contains(new(3, 0, 6))),
                Is.EqualTo((4, true, true, false)));
        }
    }

    [Test]
    public void A_drawn_zone_is_kept_in_its_sheet()
    {
        Open<GDMapZoneEditor>("map_zones");
        Game.Click("newZone");
        Game.Click("saveZones");
        // This second zone is never saved, so it must be missing when the editor is opened again.
        // The menu is only a stop in between, and what Open returns there is not used.
        Game.Click("newZone");
        Open<GDMapZoneEditor>("menu");
        var editor = Open<GDMapZoneEditor>("map_zones");
        Assert.That(editor.info.Value, Is.EqualTo("1 zones, 3 corners"));
    }

    [Test]
    public void Another_map_comes_only_when_the_drawn_zones_may_go()
    {
        Sheets.Write("Editor/MapZones", "id\tmap\toutline\n");
        var editor = Open<GDMapZoneEditor>("map_zones");
        Game.Click("newZone");
        World.Ui.SetFocus(editor.mapsDropdown);
        // The same keys choose the next map both times. Keeping the work puts the dropdown back to
        // 0 with the zone still there; dropping it moves on to 1 and leaves no zones.
        foreach (var (answer, map, zones) in new[] { ("keepWork", 0, 1), ("dropWork", 1, 0) })
        {
            foreach (var key in new[] { Key.Enter, Key.Down, Key.Enter }) World.Ui.Type(key);
            Game.Frames(1);
            Game.Click(answer);
            Assert.That((editor.mapsDropdown.Value, editor.info.Value), Is.EqualTo((map, $"{zones} zones, {3 * zones} corners")));
        }
    }

    [Test]
    public void A_zone_does_not_take_the_row_of_another_map()
    {
        // The name is already taken by a zone of map 2. That row must stay as it is, and the new
        // zone gets a row with another id.
        Sheets.Write("Editor/MapZones", "id\tmap\toutline\nreef\t2\t0 0,8 0,0 8\n");
        Open<GDMapZoneEditor>("map_zones");
        Game.Click("newZone");
        Write("zoneName", "reef");
        Game.Click("saveZones");
        Assert.That(Sheets.Read("Editor/MapZones").Select(row => row["id"] + row["map"]), Is.EquivalentTo(new[] { "reef2", "zone_1_11" }));
    }
}
