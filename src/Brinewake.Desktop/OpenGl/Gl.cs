using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brinewake.Desktop.OpenGl;

/// <summary>
/// OpenGL functions that Rlgl does not wrap. raylib exports the pointers that it has loaded; they are null until its window is open.
/// </summary>
sealed unsafe class Gl
{
    const uint Renderbuffer = 0x8D41, Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9;
    const uint ColourAttachment = 0x8CE0, DepthAttachment = 0x8D00, ColourBit = 0x4000, Nearest = 0x2600;
    const uint Rgba8 = 0x8058, Depth24 = 0x81A6, UnpackAlignment = 0x0CF5, UnpackRowLength = 0x0CF2, MaxSamples = 0x8D57;

    readonly nint raylib = NativeLibrary.Load("raylib", typeof(Raylib).Assembly, null);
    readonly delegate* unmanaged<uint, uint, void> bindSampler;
    readonly delegate* unmanaged<uint, int, void> pixelStore;
    readonly delegate* unmanaged<int, uint*, void> makeBuffers, dropBuffers;
    readonly delegate* unmanaged<uint, uint, void> bindBuffer;
    readonly delegate* unmanaged<uint, int, uint, int, int, void> sizeBuffer;
    readonly delegate* unmanaged<uint, uint, uint, uint, void> attachBuffer;
    readonly delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> blit;
    readonly delegate* unmanaged<uint, void> drawInto, readFrom;
    readonly delegate* unmanaged<uint, int*, void> read;

    public Gl()
    {
        bindSampler = (delegate* unmanaged<uint, uint, void>)Pointer("glBindSampler");
        pixelStore = (delegate* unmanaged<uint, int, void>)Pointer("glPixelStorei");
        makeBuffers = (delegate* unmanaged<int, uint*, void>)Pointer("glGenRenderbuffers");
        dropBuffers = (delegate* unmanaged<int, uint*, void>)Pointer("glDeleteRenderbuffers");
        bindBuffer = (delegate* unmanaged<uint, uint, void>)Pointer("glBindRenderbuffer");
        sizeBuffer = (delegate* unmanaged<uint, int, uint, int, int, void>)Pointer("glRenderbufferStorageMultisample");
        attachBuffer = (delegate* unmanaged<uint, uint, uint, uint, void>)Pointer("glFramebufferRenderbuffer");
        blit = (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)Pointer("glBlitFramebuffer");
        drawInto = (delegate* unmanaged<uint, void>)Pointer("glDrawBuffer");
        readFrom = (delegate* unmanaged<uint, void>)Pointer("glReadBuffer");
        read = (delegate* unmanaged<uint, int*, void>)Pointer("glGetIntegerv");
    }

    nint Pointer(string name) => *(nint*)NativeLibrary.GetExport(raylib, "glad_" + name);

    /// <summary>Restores state that rlgl sets once and then relies on. Call it whenever other code has drawn in the window's context.</summary>
    public void RestoreState()
    {
        // Bound samplers would override the filters of raylib's textures.
        for (uint unit = 0; unit < 8; unit++) bindSampler(unit, 0);
        pixelStore(UnpackAlignment, 1);
        pixelStore(UnpackRowLength, 0);
        Rlgl.DisableScissorTest();
        Rlgl.DisableDepthTest();
        // Without depth writes the next frame could not clear the depth buffer.
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        // rlgl ignores a mode that it believes to be active already, so another one is set first.
        Rlgl.SetBlendMode(BlendMode.Additive);
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableShader();
        Rlgl.DisableVertexArray();
        Rlgl.DisableVertexBuffer();
        Rlgl.DisableVertexBufferElement();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }

    /// <summary>Call while a framebuffer that only has depths is enabled. macOS would otherwise refuse to draw into it.</summary>
    public void LeaveOutColours()
    {
        drawInto(0);
        readFrom(0);
    }

    /// <summary>The samples per pixel that the driver supports. Those of virtual machines may have only one.</summary>
    public int MostSamples
    {
        get
        {
            int most;
            read(MaxSamples, &most);
            return most;
        }
    }

    public uint MakeSampledBuffer(uint framebuffer, int width, int height, int samples, bool depth)
    {
        uint buffer;
        makeBuffers(1, &buffer);
        bindBuffer(Renderbuffer, buffer);
        sizeBuffer(Renderbuffer, samples, depth ? Depth24 : Rgba8, width, height);
        Rlgl.EnableFramebuffer(framebuffer);
        attachBuffer(Framebuffer, depth ? DepthAttachment : ColourAttachment, Renderbuffer, buffer);
        Rlgl.DisableFramebuffer();
        return buffer;
    }

    public void DropBuffer(uint buffer) => dropBuffers(1, &buffer);

    /// <summary>Copies the colours of one framebuffer to another and resolves the samples of each pixel.</summary>
    public void Resolve(uint from, uint to, int width, int height)
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, from);
        Rlgl.BindFramebuffer(DrawFramebuffer, to);
        blit(0, 0, width, height, 0, 0, width, height, ColourBit, Nearest);
        Rlgl.DisableFramebuffer();
    }
}
