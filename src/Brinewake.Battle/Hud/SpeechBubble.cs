namespace Brinewake.Battle.Hud;

/// <summary>A captain's speech, shown above his head.</summary>
public sealed class SpeechBubble : Component
{
    public required Text text;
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
            WorldPoints.Hang(Rect, CameraManager.Instance.cam, captain.WorldPosition + offset);
            yield return Wait.Frame;
        }
        Object.Active = false;
    }
}
