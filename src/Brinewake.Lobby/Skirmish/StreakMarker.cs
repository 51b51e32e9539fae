namespace Brinewake.Lobby.Skirmish;

/// <summary>A disc for one victory on the way to a chest.</summary>
public sealed class StreakMarker : Component
{
    public required Rect disc;
    public required SceneObject mark;
    public required DebriefingAnimation clip;
    public PaintKey onPaint = "disc.gold", offPaint = "disc.blue";

    public bool IsOn
    {
        get;
        set
        {
            field = mark.Active = value;
            disc.Paint = value ? onPaint : offPaint;
        }
    }
}
