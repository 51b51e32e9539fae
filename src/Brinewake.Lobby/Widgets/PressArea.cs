namespace Brinewake.Lobby.Widgets;

/// <summary>Reports when a press on it begins and ends.</summary>
public sealed class PressArea : Component, IPress
{
    public Call? down, up;

    public void OnPress(Pointer pointer) => down?.Run(this);
    public void OnRelease(Pointer pointer) => up?.Run(this);
}
