/*
 * Checks the shapes that models are built from and the rules that finished models must keep.
 * Solids are made directly with a Shaper, while hulls, rigs and captains are built from the game's
 * own model files through ModelFiles. Most tests look at the vertices alone and need no graphics
 * card. The rest cover how picture names lead to models, how a missing model is reported and how
 * loosely written files are read.
 */
using System.Text;
using Brinewake.Battle.Ships.Models;
using Brinewake.Desktop.Drawing;
using Brinewake.Desktop.Modelling;

namespace Brinewake.Desktop.Tests;

public class ModellingTests
{
    /// <summary>
    /// The keys must match the names listed at the test below, which looks its solid up here.
    /// </summary>
    static readonly Dictionary<string, Action<Shaper>> solids = new()
    {
        ["box"] = shaper => shaper.Box(new(1, 2, 3), 0.1f),
        ["cylinder"] = shaper => shaper.Cylinder(0.5f, 0.3f, 1),
        ["ball"] = shaper => shaper.Ball(new(1, 0.5f, 0.7f)),
        ["capsule"] = shaper => shaper.Capsule(0.3f, 1.2f),
        ["ring"] = shaper => shaper.Ring(1, 0.2f),
        ["beam"] = shaper => shaper.Beam([Vector3.Zero, new(0, 1, 1), new(0, 1, 3)], 0.2f, 0.2f),
        ["prism"] = shaper => shaper.Prism([new(-1, 0), new(1, 0), new(0, 1)], 0.4f, 0.05f),
    };

    /// <summary>A face that points inwards is not drawn, and one with a wrong normal is lit from behind. Both change the calculated volume.</summary>
    [Test]
    public void Solids_are_closed_and_look_outwards([Values("box", "cylinder", "ball", "capsule", "ring", "beam", "prism")] string solid,
        [Values] bool mirrored, [Values] bool coarse)
    {
        // Mirroring turns the corner order of each triangle around. The shaper has to turn it
        // back, or the volume below would become negative.
        var shaper = new Shaper { Coarse = coarse, Place = Matrix4x4.CreateScale(mirrored ? -1 : 1, 1, 1) };
        solids[solid](shaper);
        var mesh = shaper.Finished();
        var (volume, wrong) = (0f, 0);
        for (var i = 0; i < mesh.Corners.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Corners[i]], mesh.Vertices[mesh.Corners[i + 1]], mesh.Vertices[mesh.Corners[i + 2]]);
            // The corner order is reversed for the graphics card.
            var outwards = Vector3.Cross(c.Place - a.Place, b.Place - a.Place);
            // Each triangle forms a tetrahedron with the origin, whose signed volume is a sixth of
            // this product. In a closed solid the parts outside cancel out, and the sum is its
            // volume wherever the origin lies.
            volume += Vector3.Dot(a.Place, outwards) / 6;
            // Only the sign matters, so neither vector needs a length of 1. A triangle without an
            // area gives 0 and counts as wrong too.
            if (Vector3.Dot(outwards, a.Normal + b.Normal + c.Normal) <= 0) wrong++;
        }
        Assert.Multiple(() =>
        {
            Assert.That(volume, Is.Positive);
            Assert.That(wrong, Is.Zero);
        });
    }

    [TestCase(5, 3), TestCase(7, 3), TestCase(12, 5)]
    public void A_hull_holds_its_cells(int columns, int rows)
    {
        var hull = new ModelFiles(Path.Combine(Folders.Content, "models")).ReadHull("round", columns, rows, 1);
        var deck = hull.Outline(Hull.DeckHeight);
        Assert.Multiple(() =>
        {
            // Two opposite corners and the middle of the first row stand for the rest. With 5
            // columns and 3 rows these are the cells 0, 0 and 4, 2 and 2, 0.
            foreach (var (column, row) in new[] { (0, 0), (columns - 1, rows - 1), (columns / 2, 0) })
            {
                var cell = hull.CellAt(column, row);
                // The outer edge of the cell is compared with the half width of the deck at the
                // same Z. It may stick out by less than 0.35.
                Assert.That(MathF.Abs(cell.X) + Hull.Cell / 2, Is.LessThan(Hull.HalfWidth(deck, cell.Z) + 0.35f), $"cell {column}, {row}");
            }
        });
    }

    /// <summary>The captain brings his wheel with him, because it turns.</summary>
    [Test]
    public void Nothing_stands_where_the_captain_steers()
    {
        using var game = new Headless(new Content(Folders.Content, [.. Core.Loading.GameCode.Assemblies]));
        var files = new ModelFiles(Path.Combine(Folders.Content, "models"));
        foreach (var key in game.World.Templates.Content.Keys.Where(key => key.StartsWith("ships/ship_") && !key.Contains("fort")))
        {
            var ship = game.Open<ShipObject>(key);
            var hull = files.Build(ship.rotationObject.Find<Model>()!.Mesh!.Value.Name);
            // Places are taken relative to where the captain appears. Heights up to 0.1 are left
            // out, so that the deck he stands on does not count.
            Assert.That(hull.Vertices.Select(vertex => vertex.Place - ship.captainSpawnPoint.Position),
                Has.None.Matches<Vector3>(place => place is { X: > -0.5f and < 0.5f, Y: > 0.1f and < 1, Z: > -0.6f and < 0.5f }), key);
        }
    }

    /// <summary>Whatever colours a ship has in the player's fleet, dark sails show in battle whose side she is on.</summary>
    [Test]
    public void An_enemys_sails_are_dark()
    {
        const float SailGlow = 0.16f;
        var line = Colour.FromHex("#FFF1D6");
        var files = new ModelFiles(Path.Combine(Folders.Content, "models"));
        foreach (var rig in files.Names.Where(name => name.StartsWith("ships/") && name.EndsWith("_rig")))
        {
            // Cloth is recognised by its exact glow, so the number must equal the one the sails
            // are built with. Invisible vertices and the bright line colour are skipped.
            var cloth = files.Build(rig, "enemy").Vertices.Where(vertex => vertex.Surface.X == SailGlow && vertex.Colour.A > 0 && vertex.Colour != line);
            // The three parts add up to 765 for white, so 400 is a little over half. Max throws on
            // an empty sequence, so a rig in which no cloth is found fails as well.
            Assert.That(cloth.Max(vertex => vertex.Colour.R + vertex.Colour.G + vertex.Colour.B), Is.LessThan(400), rig);
        }
    }

    /// <summary>A hat that is too high for its picture would have a flat top.</summary>
    [Test]
    public void Captains_keep_their_hats([Values("DialogPortraits", "avatars")] string pictures)
    {
        var models = Path.Combine(Folders.Content, "models");
        var (files, rules) = (new ModelFiles(models), PictureRule.Read(Path.Combine(models, "pictures.json")));
        // The rule is found by what it does: it must lead from the quill picture to the quill
        // model. Its framing is then applied to all captains and rivals.
        var rule = Array.Find(rules, rule => rule.ModelOf(pictures + "/quill") == "crew/captain_quill")!;
        foreach (var captain in files.Names.Where(name => name.StartsWith("crew/captain_") || name.StartsWith("crew/rivals/")))
            Assert.That(files.Build(captain).Vertices.Max(vertex => vertex.Place.Y), Is.LessThan(rule.Middle.Y + rule.Size / 2), captain);
    }

    /// <summary>
    /// What the star stands for in the name is put in place of the star in the model:
    /// "ship_brig_tern" gives "brig_tern" and so "ships/brig_tern_full". The name has to match from
    /// its first to its last character, which is why "coins" and "items/ship_" lead nowhere.
    /// </summary>
    [TestCase("portraits/*", "crew/*", "portraits/captain_quill", "crew/captain_quill")]
    [TestCase("ship_*", "ships/*_full", "ship_brig_tern", "ships/brig_tern_full")]
    [TestCase("coin", "coin", "coin", "coin")]
    [TestCase("coin", "coin", "coins", null)]
    [TestCase("ship_*", "ships/*", "items/ship_", null)]
    public void A_pictures_name_leads_to_its_model(string name, string model, string asked, string? expected) =>
        Assert.That(new PictureRule(name, model, default, default, 0, false).ModelOf(asked), Is.EqualTo(expected));

    /// <summary>The game goes on without it.</summary>
    [Test]
    public void A_missing_model_is_reported()
    {
        using var meshes = new Meshes(new(Path.Combine(Folders.Content, "models")));
        var fault = "";
        // The handler is attached before the model is asked for, so a report from either Find or
        // Make is caught.
        meshes.Failed += message => fault = message;
        meshes.Find("ships/sloop_gul");
        meshes.Make();
        Assert.That(fault, Does.Contain("'ships/sloop_gul'"));
    }

    [Test]
    public void Files_may_have_comments_and_the_mark_of_their_encoding()
    {
        var file = Path.GetTempFileName();
        try
        {
            // Encoding.UTF8 writes a byte order mark at the start of the file. The text also has a
            // comma after its last entry, which must not count as a second one.
            File.WriteAllText(file, """
                [
                  // The smoke of a fuse.
                  { "kind": "puff", "count": 3 },
                ]
                """, Encoding.UTF8);
            Assert.That(ParticleEmitter.Read(file), Has.Length.EqualTo(1));
        }
        finally { File.Delete(file); }
    }
}
