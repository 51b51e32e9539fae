/*
 * Draws the water as a flat grid and passes the shader what varies: colours, drift, ships, wakes
 * and rings. The constructor builds two grids and a material whose maps hold the noise, the
 * shadows and the waterlines. For each picture, Draw sets the uniforms and lets Place choose the
 * ships that get foam. Place writes into arrays that are reused, so it must run before they are
 * sent.
 */
using Brinewake.Desktop.Modelling;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Draws the water with foam around the hulls and rings where something has fallen in.</summary>
sealed class SeaPainter : IDisposable
{
    const int FineCells = 110, PlainCells = 32, MostRings = 4, MostShips = 16;
    /// <summary>Hulls that lie lower or are tilted more get no foam. It fades between the two values.</summary>
    const float Sinking = -1.7f, Sunk = -1.9f, Tilting = 0.04f, Rearing = 0.1f;

    readonly ShaderProgram program;
    readonly MeshOnCard fine, plain;
    readonly Waterlines waterlines = new();
    /// <summary>
    /// Entries of ships, boxes and heights from the count of Place onwards may be left over from an
    /// earlier picture. The shader gets that count as shipCount.
    /// </summary>
    readonly Vector4[] ships = new Vector4[MostShips], boxes = new Vector4[MostShips], rings = new Vector4[MostRings];
    readonly float[] heights = new float[MostShips];
    Material material;

    public SeaPainter(Quality quality, Texture2D noise, SunMaps maps)
    {
        program = new("sea.vs", "sea.fs", lit: true, quality.Defines);
        // Ties the sampler to the roughness slot of the material, where the waterline texture is
        // put below.
        program.Map("hulls", ShaderLocationIndex.MapRoughness);
        (fine, plain) = (Grid(quality.FineSea ? FineCells : PlainCells), Grid(PlainCells));
        material = Raylib.LoadMaterialDefault();
        material.Shader = program.Shader;
        SetMap(MaterialMapIndex.Albedo, noise);
        SetMap(MaterialMapIndex.Metalness, maps.Shadows);
        SetMap(MaterialMapIndex.Roughness, waterlines.Texture);
        if (maps.Heights is { } heights) SetMap(MaterialMapIndex.Normal, heights);
    }

    unsafe void SetMap(MaterialMapIndex map, Texture2D texture) => material.Maps[(int)map].Texture = texture;

    /// <summary>Cells are narrow near the centre and wide towards the horizon.</summary>
    static MeshOnCard Grid(int cells)
    {
        var points = new Vector3[cells + 1, cells + 1];
        for (var row = 0; row <= cells; row++)
            for (var column = 0; column <= cells; column++) points[row, column] = new(At(column), 0, At(row));
        var shaper = new Shaper { Inside = true };
        shaper.Sheet(points, smooth: false);
        return new(shaper.Finished());

        float At(int i)
        {
            // Runs from -1 to 1. With 32 cells, the cell next to the centre is about 2 wide, while
            // the outermost reaches from about 477 to 734, because the seventh power only matters
            // near the edge.
            var t = i * 2f / cells - 1;
            return t * 34 + MathF.Pow(MathF.Abs(t), 7) * MathF.Sign(t) * 700;
        }
    }

    public void Draw(SharedUniforms uniforms, Model sea, List<VisibleObjects.Seen<MeshOnCard>> hulls, ReadOnlySpan<Vector4> splashes,
        ReadOnlySpan<Vector4> wakes)
    {
        uniforms.Fill(program);
        var atmosphere = uniforms.Atmosphere;
        program.Set("swell", atmosphere.Swell);
        program.Set("wake", atmosphere.Wake);
        program.Set("drift", DriftOf(sea, "_MainSpeed", "_MainRotation", new(-.010f, -.006f)));
        program.Set("smallDrift", DriftOf(sea, "_SecondSpeed", "_SecondRotation", new(.009f, .013f)));
        // The defaults, cosine 1 and the rest 0, stand for no turn and no offset.
        program.Set("course", new Vector4(sea.Values.GetValueOrDefault("_CourseCosine", 1), sea.Values.GetValueOrDefault("_CourseSine"),
            sea.Values.GetValueOrDefault("_CourseX"), sea.Values.GetValueOrDefault("_CourseZ")));
        program.Set("deep", ColourOf(sea, "deep", atmosphere.Deep));
        program.Set("middle", ColourOf(sea, "middle", atmosphere.Middle));
        program.Set("shoal", ColourOf(sea, "shoal", atmosphere.Shoal));
        var focus = uniforms.Eye.Flat ? uniforms.Eye.Focus(0) : uniforms.Eye.Place;
        // The grid is always drawn with the identity matrix, so the shader learns only from this
        // where the picture is centred.
        program.Set("centre", new Vector2(focus.X, focus.Z));
        // If there are more ships than the shader supports, those nearest to the centre of the picture get foam.
        if (hulls.Count > MostShips) SortByDistance(hulls, focus);
        // Place fills the three arrays as a side effect, so this call has to stay ahead of the
        // lines that send them.
        program.SetCount("shipCount", Place(hulls, wakes));
        program.Set("ships", ships);
        program.Set("shipBoxes", boxes);
        program.Set("shipHeights", heights);
        // Rings have no count, so unused entries are cleared, or old rings would stay. Splashes
        // after the fourth are ignored.
        for (var i = 0; i < MostRings; i++) rings[i] = i < splashes.Length ? splashes[i] : default;
        program.Set("rings", rings);
        Raylib.DrawMesh((uniforms.Eye.Flat ? plain : fine).Mesh, material, Matrix4x4.Identity);
    }

    static void SortByDistance(List<VisibleObjects.Seen<MeshOnCard>> hulls, Vector3 focus) =>
        hulls.Sort((a, b) => Vector3.DistanceSquared(a.Place.Translation, focus).CompareTo(Vector3.DistanceSquared(b.Place.Translation, focus)));

    static Vector3 ColourOf(Model sea, string name, Vector3 usual) => sea.Colours.TryGetValue(name, out var own) ? Atmosphere.Linear(own) : usual;

    /// <summary>The usual patterns move in different directions. Water that flows past something has a speed and direction of its own.</summary>
    static Vector2 DriftOf(Model sea, string speed, string direction, Vector2 usual)
    {
        // The direction only matters if there is a speed. A speed of 0.02 at 90 degrees gives a
        // drift of (0, 0.02).
        if (!sea.Values.TryGetValue(speed, out var flow)) return usual;
        var (sine, cosine) = MathF.SinCos(sea.Values.GetValueOrDefault(direction) * MathF.PI / 180);
        return new Vector2(cosine, sine) * flow;
    }

    /// <summary>Collects the floating ships with their waterlines and speeds.</summary>
    int Place(List<VisibleObjects.Seen<MeshOnCard>> hulls, ReadOnlySpan<Vector4> wakes)
    {
        var count = 0;
        foreach (var (mesh, place) in hulls)
        {
            // The waterline does not apply to a hull that is tilted while sinking.
            var gone = MathF.Max((place.M42 - Sinking) / (Sunk - Sinking), (MathF.Abs(place.M32) - Tilting) / (Rearing - Tilting));
            // The worse of height and tilt counts: a height of -1.8 gives 0.5, and so does a tilt
            // of 0.07. From 1 on the hull gets no entry.
            if (gone >= 1 || count == MostShips) continue;
            // The third row is the ship's own Z axis in the world. An unturned ship has the
            // heading (1, 0), and normalizing removes its scale.
            var heading = Vector2.Normalize(new(place.M33, place.M31));
            ships[count] = new(place.M41, place.M43, heading.X, heading.Y);
            heights[count] = place.M42;
            // The fastest wake within a distance of 1 on the water belongs to the ship. Without
            // one it counts as lying still.
            var way = 0f;
            foreach (var wake in wakes)
                if (Vector2.DistanceSquared(new(wake.X, wake.Y), new(place.M41, place.M43)) < 1) way = MathF.Max(way, wake.Z);
            var (field, size) = waterlines.Of(mesh.Hull!);
            // Two values share the last component: field 3 with gone at 0.5 becomes 3.5. The limit
            // of 0.99 keeps the fraction from reaching the next field, and a ship that floats
            // normally has a negative value, which becomes 0.
            boxes[count++] = new(size, way, field + Math.Clamp(gone, 0, 0.99f));
        }
        return count;
    }

    public unsafe void Dispose()
    {
        // Frees only the array of maps. Unloading the whole material would also unload the shader,
        // which the program releases, and textures that belong to others.
        Raylib.MemFree(material.Maps);
        waterlines.Dispose();
        fine.Dispose();
        plain.Dispose();
        program.Dispose();
    }
}
