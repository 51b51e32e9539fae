namespace Brinewake.Battle.Hud;

/// <summary>What a captain shouts, over the captain's head.</summary>
public sealed class SpeechBubble : Component
{
    public required Text text;
    /// <summary>From the captain to the bubble, in the world.</summary>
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
