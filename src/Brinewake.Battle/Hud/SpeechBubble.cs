namespace Brinewake.Battle.Hud;

/// <summary>A captain's speech, shown above his head.</summary>
public sealed class SpeechBubble : Component
{
    const float FadeSeconds = 0.15f;
    /// <summary>What the screen's sides and top keep free for the buttons and panels there.</summary>
    const float SideRoom = 110, TopRoom = 160;

    public required Text text;
    public required Group fading;
    public required Rect tail;
    /// <summary>Offset from the captain to the bubble in world space.</summary>
    public Vector3 offset;
    Routine? shown;

    public void Say(string messageId, SceneObject captain, float showTime)
    {
        text.Key = messageId;
        Object.Active = true;
        shown?.Stop();
        shown = Run(Follow(captain, showTime));
    }

    IEnumerator<Wait> Follow(SceneObject captain, float timer)
    {
        for (var from = World.Time; World.Time - from < timer && captain.Exists();)
        {
            var past = (float)(World.Time - from);
            fading.Alpha = Math.Min(1, Math.Min(past, timer - past) / FadeSeconds);
            HangOver(captain);
            yield return Wait.Frame;
        }
        Object.Active = false;
    }

    /// <summary>Close to the melee, the captain may stand at the edge of the picture or outside. The bubble stays in it, and its tail points to him.</summary>
    void HangOver(SceneObject captain)
    {
        var at = WorldPoints.See(Rect, CameraManager.Instance.cam, captain.WorldPosition + offset);
        var (room, size) = (Object.Parent!.Rect!.Size, Rect.Size);
        var way = Math.Max(0, (room.X - size.X) / 2 - SideRoom);
        Rect.Offset = new(Math.Clamp(at.X, -way, way), Math.Min(at.Y, room.Y - TopRoom - (1 - Rect.Pivot.Y) * size.Y));
        var reach = (size.X - tail.Size.X) / 2 - 20;
        tail.Offset = tail.Offset with { X = Math.Clamp(at.X - Rect.Offset.X, -reach, reach) };
    }
}
