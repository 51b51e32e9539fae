/*
 * Sails the player's ship along every line of each campaign map and fails if a model stands in its
 * way. The world is run without a window, the vertices of the map's models are gathered once in
 * world coordinates, and each frame compares them with a box around the ship.
 */
using Brinewake.Desktop.Modelling;
using Brinewake.Lobby.Campaign.Map;

namespace Brinewake.Desktop.Tests;

public class MapTests
{
    const int FramesOfWay = 30;

    /// <summary>
    /// Each region file becomes a test case of its own, so a new map is covered without a change
    /// here.
    /// </summary>
    static IEnumerable<string> Regions =>
        Directory.EnumerateFiles(Path.Combine(Folders.Content, "regions"), "region_*").Select(file => Path.GetFileNameWithoutExtension(file));

    /// <summary>After a victory the player's ship sails to the next stage, beside the line that joins them.</summary>
    [TestCaseSource(nameof(Regions))]
    public void Nothing_is_in_the_ships_way(string region)
    {
        using var game = new Headless(new Content(Folders.Content, [.. Core.Loading.GameCode.Assemblies]));
        var view = game.World.Templates.Copy("scenes/campaign_region_generic_Scene", game.World.Root).Get<CampaignView>()!;
        view.Init(new(game.World.Templates, "regions/" + region));
        var (files, ship) = (new ModelFiles(Path.Combine(Folders.Content, "models")), view.playerShip);
        (string Mesh, Vector3 Place)[] scenery = [.. view.Data!.map.FindAll<Model>()
            .SelectMany(model => files.Build(model.Mesh!.Value.Name).Vertices
                .Select(vertex => (model.Mesh.Value.Name, Vector3.Transform(vertex.Place, model.Object.ToWorld))))
            .Where(point => point.Item2.Y is > 0 and < 1)];
        // The last way point has no line to a next one, hence the + 1.
        for (var stage = 0; stage + 1 < view.WayPoints.Length; stage++)
        {
            view.DrawCompleteLine(stage, 2);
            ship.Sail([.. Enumerable.Reverse(view.Data.completedLine.Points)], 1);
            for (var frame = 0; frame <= FramesOfWay; frame++)
            {
                game.Frames(1, 1f / FramesOfWay);
                // The box moves and turns with the ship: 1 wide, 2 long and of any height. If no
                // point lies in it, Find returns an empty tuple whose Mesh is null.
                var hit = Array.Find(scenery, point => ship.Object.ToLocal(point.Place) is { X: > -0.5f and < 0.5f, Z: > -1 and < 1 });
                Assert.That(hit.Mesh, Is.Null, $"after stage {stage}");
            }
        }
    }
}
