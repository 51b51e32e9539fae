namespace Brinewake.Lobby.Blurring;

/// <summary>How much of the shade colour is mixed into the blurred picture.</summary>
public sealed class BlurTranslucentSettings
{
    public float spriteBlending;

    public void Apply(Blur image) => image.Shade = image.Shade with { A = (byte)(255 * spriteBlending) };
}
