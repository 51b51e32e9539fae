namespace Brinewake.Lobby.Widgets;

/// <summary>Tells when a press begins and ends on it.</summary>
public sealed class PressArea : Component, IPress
{
    public Call? down, up;

    public void OnPress(Pointer pointer) => down?.Run(this);
    public void OnRelease(Pointer pointer) => up?.Run(this);
}
