namespace Brinewake.Lobby.Tutorial.Overlay;

/// <summary>A hand that shows the player what to do, again and again.</summary>
public interface IGestureAnimation
{
    void Play();
    void Stop();
    void UpdateWithTime(float deltaTime);
}
