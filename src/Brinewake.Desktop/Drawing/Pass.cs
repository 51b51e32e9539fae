/*
 * Redirects drawing for the length of a using block: the constructor saves raylib's matrices and
 * switches framebuffer and view, and Dispose switches back.
 */
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Draws into a framebuffer with its own view until disposed, then restores raylib's view.</summary>
readonly ref struct Pass
{
    readonly Matrix4x4 projection, view;

    public Pass(uint framebuffer, int width, int height, Eye eye)
    {
        Rlgl.DrawRenderBatchActive();
        (projection, view) = (Rlgl.GetMatrixProjection(), Rlgl.GetMatrixModelview());
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(0, 0, width, height);
        eye.Use();
        Rlgl.EnableDepthTest();
    }

    public void Dispose()
    {
        // Raylib collects shapes in a batch, so the batch has to be drawn while this framebuffer
        // is still bound.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableDepthTest();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Rlgl.SetMatrixProjection(projection);
        Rlgl.SetMatrixModelView(view);
    }
}
