namespace Brinewake.Presentation.Effects;

/// <summary>Flames on a deck.</summary>
public sealed class Fire : Component
{
    public void Init(int nodeRadius) { }
    public void OnProgressChanged(float progress) { }
}
