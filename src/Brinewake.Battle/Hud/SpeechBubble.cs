namespace Brinewake.Battle.Hud;

/// <summary>A captain's speech, shown above his head.</summary>
public sealed class SpeechBubble : Component
{
    const float FadeSeconds = 0.15f;

    public required Text text;
    public required Group fading;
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
            WorldPoints.Hang(Rect, CameraManager.Instance.cam, captain.WorldPosition + offset);
            yield return Wait.Frame;
        }
        Object.Active = false;
    }
}
