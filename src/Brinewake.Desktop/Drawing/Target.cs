using Brinewake.Desktop.OpenGl;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>A texture to render the 3D world into, with several samples per pixel if edges are to be smooth.</summary>
sealed class Target : IDisposable
{
    readonly Gl gl;
    readonly uint sampled, colours, depths;

    public Target(Gl gl, int width, int height, int samples)
    {
        (this.gl, Width, Height) = (gl, width, height);
        Picture = Plain(width, height);
        samples = Math.Min(samples, gl.MostSamples);
        if (samples < 2) return;
        sampled = Rlgl.LoadFramebuffer();
        colours = gl.MakeSampledBuffer(sampled, width, height, samples, depth: false);
        depths = gl.MakeSampledBuffer(sampled, width, height, samples, depth: true);
    }

    public int Width { get; }
    public int Height { get; }
    /// <summary>Upside down, as usual in OpenGL.</summary>
    public RenderTexture2D Picture { get; }
    public uint Framebuffer => sampled != 0 ? sampled : Picture.Id;

    public static RenderTexture2D Plain(int width, int height)
    {
        var made = Raylib.LoadRenderTexture(width, height);
        Raylib.SetTextureFilter(made.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(made.Texture, TextureWrap.Clamp);
        return made;
    }

    /// <summary>Resolves the samples into the texture.</summary>
    public void Finish()
    {
        if (sampled != 0) gl.Resolve(sampled, Picture.Id, Width, Height);
    }

    public void Dispose()
    {
        Raylib.UnloadRenderTexture(Picture);
        if (sampled == 0) return;
        Rlgl.UnloadFramebuffer(sampled);
        gl.DropBuffer(colours);
        gl.DropBuffer(depths);
    }
}
