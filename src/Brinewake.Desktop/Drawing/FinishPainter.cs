/*
 * Draw shrinks the scene into a small target, blurs it there back and forth between two targets,
 * and combines it with the sharp scene in Result. Both small targets are overwritten by each Draw,
 * and Result keeps the picture until the next one.
 */
using Raylib_cs;

namespace Brinewake.Desktop.Drawing;

/// <summary>Adds bloom around bright areas and darkens the corners of the picture.</summary>
sealed class FinishPainter : IDisposable
{
    const int Shrink = 4, Blurs = 2;

    readonly ShaderProgram blur = new("quad.vs", "blur.fs"), finish = new("quad.vs", "finish.fs");
    readonly RenderTexture2D one, two;

    public FinishPainter(int width, int height)
    {
        (one, two) = (Target.Plain(width / Shrink, height / Shrink), Target.Plain(width / Shrink, height / Shrink));
        Result = Target.Plain(width, height);
    }

    public RenderTexture2D Result { get; }

    public void Draw(Texture2D scene, Atmosphere atmosphere)
    {
        // This first pass also shrinks: a scene of 1280 by 720 becomes 320 by 180, which makes the
        // later passes cheap and their blur wide.
        Blur(scene, one, new(1.2f / scene.Width, 1.2f / scene.Height));
        for (var i = 0; i < Blurs; i++)
        {
            // Blurring across and then down needs two targets, since a texture can't be read while
            // it is drawn to. Each round ends in one, which the finish reads.
            Blur(one.Texture, two, new(1f / one.Texture.Width, 0));
            Blur(two.Texture, one, new(0, 1f / one.Texture.Height));
        }
        Raylib.BeginTextureMode(Result);
        Raylib.BeginShaderMode(finish.Shader);
        finish.Set("bloom", atmosphere.Bloom);
        finish.Set("vignette", atmosphere.Vignette);
        finish.Set("blurred", one.Texture);
        Fill(scene, Result);
        Raylib.EndShaderMode();
        Raylib.EndTextureMode();
    }

    void Blur(Texture2D from, RenderTexture2D to, Vector2 along)
    {
        Raylib.BeginTextureMode(to);
        Raylib.BeginShaderMode(blur.Shader);
        blur.Set("along", along);
        Fill(from, to);
        Raylib.EndShaderMode();
        Raylib.EndTextureMode();
    }

    /// <summary>
    /// Render textures are stored upside down, so the negative source height turns the picture
    /// upright again.
    /// </summary>
    static void Fill(Texture2D from, RenderTexture2D to) =>
        Raylib.DrawTexturePro(from, new(0, 0, from.Width, -from.Height), new(0, 0, to.Texture.Width, to.Texture.Height), default, 0, Color.White);

    /// <summary>
    /// Result becomes invalid too, so nobody may draw its texture afterwards. The scene belongs to
    /// the caller.
    /// </summary>
    public void Dispose()
    {
        Raylib.UnloadRenderTexture(one);
        Raylib.UnloadRenderTexture(two);
        Raylib.UnloadRenderTexture(Result);
        blur.Dispose();
        finish.Dispose();
    }
}
