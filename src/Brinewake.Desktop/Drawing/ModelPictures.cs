/*
 * Renders models into square images and caches them by name and size. Find answers from the cache,
 * or queues the request and returns null; Take then works through the queue in order within a time
 * limit. For each key it tries the rules in turn, borrows the mesh, draws its shadows, then its
 * colours on a transparent background, and copies the pixels into an image. A null cache entry
 * means that the key is queued or was given up.
 */
using System.Diagnostics;
using Brinewake.Desktop.Modelling;
using Brinewake.Desktop.OpenGl;
using Brinewake.Desktop.Painting;
using Raylib_cs;
using SkiaSharp;

namespace Brinewake.Desktop.Drawing;

/// <summary>Renders pictures of models for cards and buttons, each only once. A requested picture is available a few frames later.</summary>
sealed class ModelPictures : IModelPictures, IDisposable
{
    const int Small = 256, Large = 512, MostPixels = 6_000_000, BuiltAhead = 4;
    const float Room = 1.05f;
    static readonly Quality quality = new() { Samples = 4, ShadowSize = 1024, ContactShade = true };

    readonly record struct Key(string Name, int Size);
    readonly Gl gl;
    readonly Meshes meshes;
    readonly ModelFiles files;
    readonly PictureRule[] rules = PictureRule.Read(Path.Combine(Folders.Content, "models", "pictures.json"));
    readonly Dictionary<Key, SKImage?> taken = [];
    readonly Queue<Key> wanted = [];
    readonly Atmosphere atmosphere = new(Path.Combine(Folders.Content, "models", "sky", "studio.json")),
        frontAtmosphere = new(Path.Combine(Folders.Content, "models", "sky", "portrait.json"));
    readonly Dictionary<int, Target> targets = [];
    SunMaps? maps;
    ModelPainter? painter;

    /// <summary>Raised if the model of a requested picture does not exist.</summary>
    public event Action<string>? Missing;

    public ModelPictures(Gl gl, Meshes meshes, ModelFiles files) => (this.gl, this.meshes, this.files) = (gl, meshes, files);

    public SKImage? Find(string mesh, int pixels)
    {
        var key = KeyFor(mesh, pixels);
        if (taken.TryGetValue(key, out var picture)) return picture;
        // The null entry keeps later calls from queuing the key again. It also stays if no picture
        // could be made, so a missing model is not tried again.
        taken[key] = null;
        wanted.Enqueue(key);
        return null;
    }

    public bool Awaits(string mesh, int pixels) => wanted.Contains(KeyFor(mesh, pixels));

    /// <summary>
    /// Requests share two sizes: 200 pixels gives 256, while 257 and 1000 both give 512.
    /// </summary>
    static Key KeyFor(string mesh, int pixels) => new(mesh, pixels <= Small ? Small : Large);

    /// <summary>
    /// Renders requested pictures until the time is used up. Those whose models are still being built follow in later frames, unless the time is
    /// unlimited. Returns false if no pictures were requested.
    /// </summary>
    public bool Take(TimeSpan time)
    {
        if (wanted.Count == 0) return false;
        // Called only for its side effect: the first four models start building on other threads.
        foreach (var key in wanted.Take(BuiltAhead)) IsModelReady(key);
        // Checked before rendering, so one call can go past the limit. A large picture has 262,144
        // pixels, so 23 of them exceed it.
        if (taken.Values.Sum(picture => picture?.Width * picture?.Height ?? 0) > MostPixels) Forget();
        var watch = Stopwatch.StartNew();
        // A picture that was begun is finished even if the time runs out. An unready model at the
        // head holds back those behind it; with unlimited time, Lend waits for it instead.
        while (wanted.Count > 0 && watch.Elapsed < time && (time == TimeSpan.MaxValue || IsModelReady(wanted.Peek())))
        {
            var key = wanted.Dequeue();
            taken[key] = Take(key);
        }
        return true;
    }

    /// <summary>
    /// A key without a model counts as ready, so that Take removes it from the queue and reports
    /// it.
    /// </summary>
    bool IsModelReady(Key key) =>
        rules.Select(rule => ModelFor(rule, key)).OfType<string>().FirstOrDefault() is not { } model || meshes.Prepare(model);

    string? ModelFor(PictureRule rule, Key key) => rule.ModelOf(key.Name) is { } model && files.Has(model) ? model : null;

    /// <summary>The interface keeps its own copies in the sizes that it shows.</summary>
    void Forget()
    {
        // Null entries stay, since their keys may still be queued. Find queues a removed picture
        // again.
        foreach (var (key, picture) in taken)
            if (picture != null && taken.Remove(key)) picture.Dispose();
    }

    SKImage? Take(Key key)
    {
        foreach (var rule in rules)
            if (ModelFor(rule, key) is { } model && meshes.Lend(model, mesh => Take(rule, mesh, key.Size)) is { } picture)
                return picture;
        Missing?.Invoke(key.Name);
        return null;
    }

    SKImage Take(PictureRule rule, MeshOnCard mesh, int size)
    {
        maps ??= new(gl, quality);
        painter ??= new(quality, maps);
        if (!targets.TryGetValue(size, out var target)) targets[size] = target = new(gl, size, size, quality.Samples);
        var light = rule.Front ? frontAtmosphere : atmosphere;
        var eye = Frame(rule, mesh);
        // The shadows come first because the lit material samples them in the pass below.
        maps.Draw(eye.Focus(eye.Place.Y), mesh.Radius * 2.4f, light.Sun, _ => painter.DrawDepth(mesh, Matrix4x4.Identity));
        using (new Pass(target.Framebuffer, size, size, eye))
        {
            Rlgl.ClearColor(0, 0, 0, 0);
            Rlgl.ClearScreenBuffers();
            painter.Begin(new(light, eye, maps.SunView, maps.HeightBox, 0));
            painter.Draw(mesh, Matrix4x4.Identity, Colour.White);
        }
        target.Finish();
        return Read(target);
    }

    /// <summary>A view in which the model just fills the picture.</summary>
    static Eye Frame(PictureRule rule, MeshOnCard mesh)
    {
        // A unit vector from the model towards the eye, with angles in radians: (0, 0) gives (0,
        // 0, 1), and (0, π/2) gives (0, 1, 0), straight above.
        var (round, above) = (rule.Turn.X, rule.Turn.Y);
        var away = new Vector3(-MathF.Sin(round) * MathF.Cos(above), MathF.Sin(above), MathF.Cos(round) * MathF.Cos(above));
        var (middle, size) = (rule.Middle, rule.Size);
        // Size 0 in a rule means that the mesh is measured. This eye only supplies the axes for
        // that.
        if (size == 0) (middle, size) = Extent(mesh, Eye.Towards(away, default, 1, 0, 1));
        return Eye.Towards(middle + away * (mesh.Radius * 2 + 1), middle, size, 0, mesh.Radius * 4 + 2);
    }

    /// <summary>
    /// Finds the box around the vertices along the eye's axes and turns its centre back into world
    /// space. The longer side counts, so 10 wide and 4 high gives 10.5.
    /// </summary>
    static (Vector3 Middle, float Size) Extent(MeshOnCard mesh, Eye eye)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var place in mesh.Mesh.VerticesAs<Vector3>())
        {
            var seen = new Vector3(Vector3.Dot(place, eye.Right), Vector3.Dot(place, eye.Up), Vector3.Dot(place, eye.Forward));
            (low, high) = (Vector3.Min(low, seen), Vector3.Max(high, seen));
        }
        var middle = (low + high) / 2;
        return (eye.Right * middle.X + eye.Up * middle.Y + eye.Forward * middle.Z, MathF.Max(high.X - low.X, high.Y - low.Y) * Room);
    }

    static unsafe SKImage Read(Target target)
    {
        var picture = Raylib.LoadImageFromTexture(target.Picture.Texture);
        Raylib.ImageFlipVertical(ref picture);
        // After resolving the samples the colours are premultiplied with alpha.
        var info = new SKImageInfo(target.Width, target.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        // The pixels are copied, so raylib's image can be freed at once.
        var read = SKImage.FromPixelCopy(info, (nint)picture.Data);
        Raylib.UnloadImage(picture);
        return read;
    }

    public void Dispose()
    {
        Forget();
        foreach (var target in targets.Values) target.Dispose();
        painter?.Dispose();
        maps?.Dispose();
    }
}
