namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>An animated hand, drawn from a few frames.</summary>
public abstract class AbstractGesture : Component, IGestureAnimation
{
    protected float timer;
    protected int currentFrameIndex;

    /// <summary>The hand, with its shadow below.</summary>
    public required Image image, shadow;
    public int sampleRate = 30;

    protected Sprite Picture { set => image.Sprite = shadow.Sprite = value; }

    protected override void OnCreated() => Object.Active = false;

    public virtual void Play() => Object.Active = true;
    public void Stop() => Object.Active = false;
    public abstract void UpdateWithTime(float deltaTime);

    /// <summary>Moves the hand to a point between two elements, using their current positions.</summary>
    protected void MoveHand(Rect from, Rect to, float way)
    {
        if (!from.Object.Exists() || !to.Object.Exists()) return;
        var layer = Object.Parent!;
        var place = Vector3.Lerp(from.SeenOn(layer).Centre, to.SeenOn(layer).Centre, way);
        Rect.Offset = new Vector2(place.X, place.Y) - (new Vector2(0.5f) - layer.Rect!.Pivot) * layer.Rect.Size;
    }
}
