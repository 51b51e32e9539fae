/*
 * Fills the picture with a single rectangle whose colours the shader works out from the view's
 * axes and the atmosphere. Draw replaces the matrices for this and restores the eye's at the end.
 */
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Draws the sky behind everything, from the zenith to the horizon.</summary>
sealed class SkyPainter(Texture2D any) : IDisposable
{
    readonly ShaderProgram program = new("quad.vs", "sky.fs", lit: true);

    public void Draw(SharedUniforms uniforms)
    {
        uniforms.Fill(program);
        program.Set("viewRight", uniforms.Eye.Right * uniforms.Eye.Reach.X);
        program.Set("viewUp", uniforms.Eye.Up * uniforms.Eye.Reach.Y);
        program.Set("zenith", uniforms.Atmosphere.Zenith);
        program.Set("horizon", uniforms.Atmosphere.Horizon);
        program.Set("sunGlow", uniforms.Atmosphere.Glow);
        // Makes the rectangle from 0 to 1 cover the whole viewport.
        Rlgl.SetMatrixProjection(Raymath.MatrixOrtho(0, 1, 1, 0, -1, 1));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
        Rlgl.DisableDepthTest();
        Raylib.BeginShaderMode(program.Shader);
        Raylib.DrawTexturePro(any, new(0, 0, any.Width, any.Height), new(0, 0, 1, 1), default, 0, Color.White);
        // Draws the batched rectangle, so the matrices and the disabled depth test must last until
        // here.
        Raylib.EndShaderMode();
        Rlgl.EnableDepthTest();
        uniforms.Eye.Use();
    }

    public void Dispose() => program.Dispose();
}
