namespace Brinewake.Lobby.Skirmish;

/// <summary>A small icon for one victory on the way to a chest.</summary>
public sealed class StreakPart : Component
{
    public required Image icon;
    public required Sprite activeSprite, disabledSprite;

    public void Enable(bool value) => icon.Sprite = value ? activeSprite : disabledSprite;
}
