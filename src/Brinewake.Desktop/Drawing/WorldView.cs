using Brinewake.Desktop.Modelling;
using Brinewake.Desktop.OpenGl;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>The drawn world of one window: looks at a game's tree and keeps what its pictures need from one to the next.</summary>
sealed class WorldView : IDisposable
{
    readonly Gl gl;
    readonly Smoothing smoothing = new();
    readonly Sight sight = new();
    readonly Meshes meshes;
    ScenePainter? painter;
    int quality;

    public WorldView(Gl gl)
    {
        this.gl = gl;
        var files = new ModelFiles(Path.Combine(Folders.Content, "models"));
        meshes = new(files);
        Pictures = new(gl, meshes, files);
    }

    public ModelPictures Pictures { get; }
    /// <summary>The one that the last picture was seen through.</summary>
    public Camera? Camera => sight.Camera?.What;

    public (int Models, int Triangles) Drawn => painter?.Drawn ?? default;

    public void Follow(World world)
    {
        world.Stepped += () => smoothing.Note(world);
        meshes.Failed += fault => world.Log.Error(fault);
        Pictures.Missing += name => world.Log.Warn($"There is no picture '{name}'");
    }

    /// <summary>
    /// Null when no camera is in use. Until the first one is, nothing is made ready for it, so that the loading picture comes soon.
    /// </summary>
    public Texture2D? Draw(World world, int width, int height)
    {
        sight.Gather(world, smoothing);
        return sight.Camera is { } camera ? PainterFor(world).Draw(sight, camera, width, height) : null;
    }

    /// <summary>What only scenes of some time ago have shown goes.</summary>
    public void TidyUp() => meshes.Turn();

    /// <summary>Makes ready what the first scene is drawn with.</summary>
    public void WarmUp(World world) => PainterFor(world);

    ScenePainter PainterFor(World world)
    {
        if (painter != null && world.Display.Quality == quality) return painter;
        painter?.Dispose();
        return painter = new(gl, Quality.Of(quality = world.Display.Quality), meshes);
    }

    public void Dispose()
    {
        Pictures.Dispose();
        painter?.Dispose();
        meshes.Dispose();
    }
}
