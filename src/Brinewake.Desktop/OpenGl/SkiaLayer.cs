using Raylib_cs;
using SkiaSharp;

namespace Brinewake.Desktop.OpenGl;

/// <summary>
/// Lets SkiaSharp draw over raylib's picture in the same OpenGL context. Between Begin and End only Skia may draw, otherwise only raylib. Without a
/// usable context Skia draws into a bitmap that is uploaded every frame.
/// </summary>
sealed unsafe class SkiaLayer : IDisposable
{
    const uint Rgba8 = 0x8058, Texture2D = 0x0DE1;
    const int CacheBytes = 96 << 20;

    readonly Gl gl;
    GRBackendRenderTarget? window;
    SKSurface? surface;
    Texture2D upload;
    int width, height;

    public SkiaLayer(Gl gl, bool processorOnly = false)
    {
        this.gl = gl;
        if (processorOnly) return;
        using var functions = GRGlInterface.Create();
        // Mesa's no-op mode, used for measuring, cannot map buffers.
        var options = new GRContextOptions { AvoidStencilBuffers = true };
        if (Environment.GetEnvironmentVariable("GALLIUM_NOOP") != null) options.BufferMapThreshold = 0;
        Gpu = functions == null ? null : GRContext.CreateGl(functions, options);
        Gpu?.SetResourceCacheLimit(CacheBytes);
        gl.RestoreState();
    }

    public GRContext? Gpu { get; }

    public SKSurface Begin(int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        Gpu?.ResetContext();
        if (surface == null || width != this.width || height != this.height) Resize(width, height);
        var canvas = surface!.Canvas;
        canvas.RestoreToCount(1);
        canvas.ResetMatrix();
        if (Gpu == null) canvas.Clear();
        return surface;
    }

    public void End()
    {
        surface!.Flush();
        if (Gpu == null)
        {
            Upload();
            return;
        }
        Gpu.Submit(false);
        gl.RestoreState();
    }

    void Upload()
    {
        using var pixels = surface!.PeekPixels();
        Raylib.UpdateTexture(upload, (void*)pixels.GetPixels());
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.DrawTexture(upload, 0, 0, Color.White);
        Raylib.EndBlendMode();
    }

    /// <summary>Makes a raylib texture available to Skia without copying it. Dispose the image before the texture.</summary>
    public SKImage? Wrap(Texture2D texture, SKAlphaType alpha = SKAlphaType.Opaque)
    {
        if (Gpu == null) return null;
        using var back = new GRBackendTexture(texture.Width, texture.Height, texture.Mipmaps > 1, new GRGlTextureInfo(Texture2D, texture.Id, Rgba8));
        return SKImage.FromTexture(Gpu, back, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888, alpha);
    }

    void Resize(int newWidth, int newHeight)
    {
        (width, height) = (newWidth, newHeight);
        surface?.Dispose();
        window?.Dispose();
        if (Gpu != null)
        {
            // Skia needs neither multisampling nor a stencil buffer, since it smooths edges itself.
            window = new GRBackendRenderTarget(width, height, 0, 0, new GRGlFramebufferInfo(0, Rgba8));
            surface = SKSurface.Create(Gpu, window, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        }
        else
        {
            surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
            if (upload.Id != 0) Raylib.UnloadTexture(upload);
            var empty = Raylib.GenImageColor(width, height, Color.Blank);
            upload = Raylib.LoadTextureFromImage(empty);
            Raylib.UnloadImage(empty);
        }
        if (surface == null) throw new InvalidOperationException("The interface cannot be drawn into this window.");
    }

    /// <summary>Must be called after disposing all images and surfaces created with this context.</summary>
    public void Dispose()
    {
        surface?.Dispose();
        window?.Dispose();
        Gpu?.Dispose();
        if (upload.Id != 0) Raylib.UnloadTexture(upload);
    }
}
