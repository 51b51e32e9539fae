/*
 * Turns a model's JSON list of parts into a mesh, with one Shaper gathering the geometry. Build
 * creates the Shaper and calls Add with the model's name; that reads the file and passes each part
 * to the second Add, which places it and then either includes another file through the first Add
 * or runs a function from kinds. Parts run in file order and share the Shaper, so a hull or wind
 * set by one applies to those after it, even across included files. Palettes are read once by the
 * constructor, the other files anew for each build.
 */
using System.Collections.Frozen;
using System.Text.Json;

namespace Brinewake.Desktop.Modelling;

/// <summary>
/// Creates meshes from the files in content/models. A file lists shapes and other models to include, and for ships a hull with its equipment.
/// </summary>
sealed class ModelFiles
{
    const string Plain = "";
    readonly string folder;
    readonly Dictionary<string, Palette> palettes = [];

    /// <summary>The function that creates each kind of part.</summary>
    readonly FrozenDictionary<string, Action<Shaper, Part, Palette>> kinds;

    public ModelFiles(string folder)
    {
        this.folder = folder;
        // The plain palette has to be read first, because the others start as copies of its
        // colours. A file palette-north.json is then found under "north".
        var plain = palettes[Plain] = new(Path.Combine(folder, "palette.json"));
        foreach (var other in Directory.EnumerateFiles(folder, "palette-*.json"))
            palettes[Path.GetFileNameWithoutExtension(other)["palette-".Length..]] = new(other, plain);
        // Add has already set place, flip and finish when one of these runs, which is how "side"
        // gets the colour from its own "c". Entries such as "wind", "clear" or "hull" add no shape
        // but change the Shaper, and Add does not undo that. So "wind" must be listed before the
        // "flag" it moves, and "hull" before parts that stand "on" it.
        kinds = new Dictionary<string, Action<Shaper, Part, Palette>>
        {
            ["box"] = (shaper, part, _) => shaper.Box(part.Vector("size", Vector3.One), part.Number("bevel", 0.02f), part.Pair("taper", Vector2.One)),
            ["cyl"] = (shaper, part, _) => shaper.Cylinder(part.Pair("r").X, part.Pair("r").Y, part.Number("h", 1), part.Count("seg", 12),
                part.Flag("smooth", true), part.Number("bevel", 0.012f)),
            ["lathe"] =
                (shaper, part, _) => shaper.Lathe(part.Outline("profile"), part.Count("seg", 12), part.Flag("smooth", true), part.Number("arc", 360)),
            ["ball"] = (shaper, part, _) => shaper.Ball(part.Vector("r"), part.Count("seg", 12), part.Count("rings", 8), part.Number("from", -90),
                part.Number("to", 90), part.Flag("smooth", true)),
            ["capsule"] =
                (shaper, part, _) => shaper.Capsule(part.Number("r", 0.1f), part.Number("h", 1), part.Count("seg", 12), part.Number("topScale", 1)),
            ["torus"] = (shaper, part, _) => shaper.Ring(part.Pair("r").X, part.Pair("r").Y, part.Count("seg", 12), part.Count("sides", 6),
                part.Number("arc", 360)),
            ["prism"] = (shaper, part, _) => shaper.Prism(part.Outline("poly"), part.Number("depth", 0.1f), part.Number("bevel", 0)),
            ["sweep"] = (shaper, part, _) => shaper.Beam(part.Path("path"), part.Pair("r").X, part.Pair("r").Y, part.Count("sides", 4),
                part.Flag("smooth", true)),
            ["flag"] = (shaper, part, palette) => shaper.Flag(Vector3.Zero, part.Number("w", 1.5f), part.Number("h", 0.85f),
                part.Vector("dir", Vector3.UnitX), palette["team"], palette["cream"]),
            ["clear"] = (shaper, part, _) => shaper.Opacity = part.Number("opacity", 0.5f),
            ["wind"] = (shaper, part, _) => shaper.Wind = part.Number("force", 1),
            ["bare"] = (shaper, _, _) => shaper.Bare = true,
            ["side"] = (shaper, part, _) => shaper.Side = shaper.Finish.Colour,
            ["island"] =
                (shaper, part, palette) => shaper.Island(palette, part.Count("seed", 1), part.Pair("r", Vector2.One), part.Number("hills", 1)),
            ["hull"] = (shaper, part, _) => shaper.Hull = ReadHull(part.Text("lines", "round"), part.Count("columns", 7), part.Count("rows", 3),
                part.Number("ends", 1)),
            ["planks"] = (shaper, part, palette) => new Shipwright(shaper, palette).Planks(part.Texts("strakes")),
            ["transom"] = (shaper, part, palette) => new Shipwright(shaper, palette).Transom(part.Texts("strakes")),
            ["ports"] = (shaper, part, palette) =>
                new Shipwright(shaper, palette).Ports(part.Count("count", 5), part.Number("up", 0.735f), part.Text("metal", "iron")),
            ["wale"] = (shaper, part, palette) => new Shipwright(shaper, palette).Wale(part.Number("up", 0.5f), part.Pair("size", new(0.1f))),
            ["decks"] = (shaper, _, palette) => new Shipwright(shaper, palette).Decks(),
            ["cells"] = (shaper, part, palette) => new Shipwright(shaper, palette).Cells(part.Text("deck", "")),
            ["sails"] = (shaper, part, _) => shaper.Sailcloth = ReadSailcloth(part),
            ["mast"] = AddMast,
            ["sail"] = (shaper, part, palette) =>
                new Rigger(shaper, palette).Sail(part.Count("number", 0), part.Number("k", 1), part.Flag("emblem", false)),
            ["jib"] = (shaper, part, palette) =>
                new Rigger(shaper, palette).Jib(part.Vector("tip"), part.Vector("top"), part.Vector("corner")),
        }.ToFrozenDictionary();
    }

    /// <summary>All models by the names that templates use. Files in folders called "parts" are only included in other models.</summary>
    public IEnumerable<string> Names => Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories)
        .Select(file => Path.ChangeExtension(Path.GetRelativePath(folder, file), null).Replace('\\', '/'))
        .Where(name => name != "pictures" && !name.Contains("/parts/") && !name.StartsWith("palette") && !name.StartsWith("hulls/")
            && !name.StartsWith("sky/"))
        .Order(StringComparer.Ordinal);

    public IEnumerable<string> Palettes => palettes.Keys;

    /// <summary>
    /// Also true for hulls and included parts, which Names leaves out.
    /// </summary>
    public bool Has(string name) => File.Exists(FileOf(name));

    string FileOf(string name) => Path.Combine(folder, name + ".json");

    /// <summary>
    /// The caller must dispose the document. Names walks the whole folder, but only once the file
    /// has turned out to be missing.
    /// </summary>
    JsonDocument Read(string name) =>
        Has(name) ? JsonFile.Read(FileOf(name)) : throw new KeyNotFoundException($"There is no model '{name}'.{Nearest.Hint(name, Names)}");

    /// <summary>Can be called from several threads at once.</summary>
    public MeshData Build(string name, string palette = Plain, bool coarse = false)
    {
        // An unknown palette name gets the plain colours instead of an error. Calls can overlap
        // because each has its own Shaper and the shared dictionaries are only read after the
        // constructor; a cache added here would need its own locking.
        var paints = palettes.GetValueOrDefault(palette, palettes[Plain]);
        var shaper = new Shaper { Side = paints.SideColour, Coarse = coarse };
        Add(shaper, name, paints);
        // A second palette belongs to a side, whose colour is then used for all its ships.
        if (palette != Plain) shaper.Side = paints.SideColour;
        return shaper.Finished();
    }

    void Add(Shaper shaper, string name, Palette palette)
    {
        // The parts are views into this document, so it must stay open until the last one is
        // built, including everything that part includes.
        using var file = Read(name);
        foreach (var part in file.RootElement.EnumerateArray())
            try { Add(shaper, new Part(part), palette); }
            catch (Exception fault) when (fault is KeyNotFoundException or InvalidOperationException or IndexOutOfRangeException or FormatException)
            {
                // InvalidDataException is not in the filter above, so a fault inside an included
                // file passes through the outer files unchanged and names the innermost one. A
                // missing include is thrown by Read before that file's own loop begins, so it is
                // reported with the part that asked for it.
                throw new InvalidDataException($"{name}.json: {part.GetRawText()}: {fault.Message}", fault);
            }
    }

    void Add(Shaper shaper, Part part, Palette palette)
    {
        // The place on entry is that of the including model, and it is put back at the end so that
        // the next part does not start from this one's.
        var (outer, place) = (shaper.Place, PlaceOf(part, shaper.Hull));
        var step = Turned(part.Vector("turn")) * Matrix4x4.CreateTranslation(part.Vector("step"));
        // The step is multiplied after the place, so it moves and turns copies about the model's
        // origin, not about the part. With "at" 1, a "step" of 2 along X and "repeat" 3, the
        // copies stand at 1, 3 and 5; mirroring in x adds -1, -3 and -5. A count of 0 builds
        // nothing.
        for (var copy = part.Count("repeat", 1); copy > 0; copy--, place *= step)
            foreach (var mirror in Mirrors(part.Text("mirror", "")))
            {
                // Set anew for each copy, because an include or a function from kinds can leave
                // another place, flip or finish behind. An included model inherits the place
                // through its own outer, but each of its parts sets its own colour and flip.
                shaper.Place = place * mirror * outer;
                shaper.Inside = part.Flag("flip", false);
                shaper.Finish = new(palette.Shaded(part.Text("c", "white"), part.Number("shade", 1)), part.Number("glow", 0),
                    part.Number("gloss", 0.08f));
                if (part.Has("use")) Add(shaper, part.Text("use", ""), palette);
                else if (kinds.TryGetValue(part.Kind, out var build)) build(shaper, part, palette);
                else throw new KeyNotFoundException($"There is no shape '{part.Kind}'.");
            }
        (shaper.Place, shaper.Inside) = (outer, false);
    }

    /// <summary>
    /// Scale comes first, then rotation, then translation, so "at" is neither scaled nor turned by
    /// its own part. On the quarter deck an "at" of (0, 1, 0) ends at height 2 + 1 = 3.
    /// </summary>
    static Matrix4x4 PlaceOf(Part part, Hull? hull) =>
        Matrix4x4.CreateScale(part.Vector("scale", Vector3.One)) * Turned(part.Vector("rot"))
            * Matrix4x4.CreateTranslation(part.Vector("at") + Anchor(part.Text("on", ""), hull));

    /// <summary>Parts of a ship are positioned relative to a place on the hull, so that they fit every one.</summary>
    static Vector3 Anchor(string name, Hull? hull) => (name, hull) switch
    {
        ("", _) => Vector3.Zero,
        ("quarter", { }) => new(0, Hull.QuarterHeight, hull.QuarterStart),
        ("fore", { }) => new(0, Hull.ForeHeight, hull.ForeStart),
        ("stern", { }) => new(0, hull.Point(0, 1).Y, hull.Stern),
        ("bow", { }) => hull.Point(1, 1) with { X = 0 },
        _ => throw new KeyNotFoundException($"There is no place '{name}' here."),
    };

    /// <summary>
    /// Turns about X, then Y, then Z, each about the fixed axes. Another order would change parts
    /// that turn about more than one axis.
    /// </summary>
    static Matrix4x4 Turned(Vector3 degrees)
    {
        var turn = degrees * (MathF.PI / 180);
        return Matrix4x4.CreateRotationX(turn.X) * Matrix4x4.CreateRotationY(turn.Y) * Matrix4x4.CreateRotationZ(turn.Z);
    }

    /// <summary>
    /// The unmirrored matrix comes first; "x" adds one with X negated, and "xz" gives four, one for
    /// each combination of signs.
    /// </summary>
    static IEnumerable<Matrix4x4> Mirrors(string axes)
    {
        float[] x = axes.Contains('x') ? [1, -1] : [1], z = axes.Contains('z') ? [1, -1] : [1];
        return from i in x from j in z select Matrix4x4.CreateScale(i, 1, j);
    }

    /// <summary>
    /// Each section needs five numbers, since the Hull constructor reads indices 0 to 4. A shorter
    /// one, a missing property or a value that is no number throws an exception that Add reports
    /// with the "hull" part.
    /// </summary>
    public Hull ReadHull(string form, int columns, int rows, float ends)
    {
        using var file = Read("hulls/" + form);
        var lines = new Part(file.RootElement);
        float[][] sections = [.. lines.Data.GetProperty("sections").EnumerateArray()
            .Select(section => section.EnumerateArray().Select(value => value.GetSingle()).ToArray())];
        return new(sections, lines.Outline("profile"), columns, rows, ends);
    }

    static void AddMast(Shaper shaper, Part part, Palette palette)
    {
        // Repeats the translation from PlaceOf so that it can be cancelled: the place moves by
        // minus foot first and by plus foot last. Without scale or rotation only the mirror, the
        // step and the outer place remain, and Mast gets the foot in the hull's coordinates. A
        // change to how PlaceOf finds the position must be made here too.
        var foot = Anchor(part.Text("on", ""), shaper.Hull) + part.Vector("at");
        // The mast is positioned on the hull itself, since ropes connect it to the rail.
        shaper.Place = Matrix4x4.CreateTranslation(-foot) * shaper.Place;
        new Rigger(shaper, palette).Mast(foot.Z, foot.Y, part.Number("h", 8), part.Number("k", 1), part.Count("sails", 3),
            part.Flag("spars", true));
    }

    Sailcloth ReadSailcloth(Part part)
    {
        var plain = new Sailcloth();
        // "bands" win over "cloth", and "cloth" over the plain colours; Banded records whether the
        // first case applied. Widths, heights and foot each fall back separately, so a part only
        // lists what differs.
        var bands = part.Texts("bands");
        // The emblem is read even if the part names none, so the file for "rose" must exist. Its
        // figures are collected before the document is disposed.
        using var emblem = Read("ships/parts/emblems/" + part.Text("emblem", "rose"));
        return new()
        {
            Widths = part.Numbers("widths") ?? plain.Widths,
            Heights = part.Numbers("heights") ?? plain.Heights,
            Foot = part.Numbers("foot") ?? plain.Foot,
            Colours = bands.Length > 0 ? bands : part.Texts("cloth") is { Length: > 0 } strips ? strips : plain.Colours,
            Banded = bands.Length > 0,
            Pennant = part.Number("pennant", plain.Pennant),
            Emblem = [.. emblem.RootElement.EnumerateArray().Select(figure => new Part(figure))
                .Select(figure => new Sailcloth.Figure(figure.Outline("poly"), figure.Text("c", "team")))],
        };
    }
}
