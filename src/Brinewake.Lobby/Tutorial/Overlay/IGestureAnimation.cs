namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>A hand that repeats a gesture to show the player what to do.</summary>
public interface IGestureAnimation
{
    void Play();
    void Stop();
    void UpdateWithTime(float deltaTime);
}
