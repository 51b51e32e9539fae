using Brinewake.Desktop.Modelling;
using Brinewake.Desktop.OpenGl;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Renders the 3D world of one window and keeps what its pictures need from frame to frame.</summary>
sealed class WorldView : IDisposable
{
    readonly Gl gl;
    readonly Smoothing smoothing = new();
    readonly VisibleObjects visible = new();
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
    /// <summary>The camera of the last picture.</summary>
    public Camera? Camera => visible.Camera?.What;

    public (int Models, int Triangles) Drawn => painter?.Drawn ?? default;

    public void Follow(World world)
    {
        world.Stepped += () => smoothing.Note(world);
        meshes.Failed += fault => world.Log.Error(fault);
        Pictures.Missing += name => world.Log.Warn($"There is no picture '{name}'");
    }

    /// <summary>
    /// Returns null if no camera is active. The renderer is created with the first camera, so that the loading screen appears quickly.
    /// </summary>
    public Texture2D? Draw(World world, int width, int height)
    {
        visible.Gather(world, smoothing);
        return visible.Camera is { } camera ? PainterFor(world).Draw(visible, camera, width, height) : null;
    }

    /// <summary>Removes meshes that only earlier scenes have used.</summary>
    public void TidyUp() => meshes.Turn();

    /// <summary>Prepares the renderer for the first scene.</summary>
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
