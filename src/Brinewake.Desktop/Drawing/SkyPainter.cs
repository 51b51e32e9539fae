using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Draws the sky behind everything, from the zenith to the horizon.</summary>
sealed class SkyPainter(Texture2D any) : IDisposable
{
    readonly ShaderProgram program = new("quad.vs", "sky.fs", lit: true);

    public void Draw(Air air)
    {
        air.Fill(program);
        program.Set("viewRight", air.Eye.Right * air.Eye.Reach.X);
        program.Set("viewUp", air.Eye.Up * air.Eye.Reach.Y);
        program.Set("zenith", air.Mood.Zenith);
        program.Set("horizon", air.Mood.Horizon);
        program.Set("sunGlow", air.Mood.Glow);
        Rlgl.SetMatrixProjection(Raymath.MatrixOrtho(0, 1, 1, 0, -1, 1));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
        Rlgl.DisableDepthTest();
        Raylib.BeginShaderMode(program.Shader);
        Raylib.DrawTexturePro(any, new(0, 0, any.Width, any.Height), new(0, 0, 1, 1), default, 0, Color.White);
        Raylib.EndShaderMode();
        Rlgl.EnableDepthTest();
        air.Eye.Use();
    }

    public void Dispose() => program.Dispose();
}
