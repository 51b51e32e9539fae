using Brinewake.Desktop.OpenGl;
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>A depth map of the scene, seen from the sun for shadows or from above for ambient shading.</summary>
sealed class DepthMap : IDisposable
{
    readonly uint framebuffer = Rlgl.LoadFramebuffer();

    public DepthMap(Gl gl, int size)
    {
        Rlgl.EnableFramebuffer(framebuffer);
        gl.LeaveOutColours();
        Texture = new()
        {
            Id = Rlgl.LoadTextureDepth(size, size, false),
            Width = size,
            Height = size,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedGrayscale,
        };
        Rlgl.FramebufferAttach(framebuffer, Texture.Id, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
    }

    public Texture2D Texture { get; }

    public void Draw(Eye eye, Action<Eye> draw)
    {
        using (new Pass(framebuffer, Texture.Width, Texture.Height, eye))
        {
            Rlgl.ClearScreenBuffers();
            Rlgl.DisableColorBlend();
            draw(eye);
            Rlgl.DrawRenderBatchActive();
            Rlgl.EnableColorBlend();
        }
    }

    /// <summary>This also deletes the depth texture.</summary>
    public void Dispose() => Rlgl.UnloadFramebuffer(framebuffer);
}
