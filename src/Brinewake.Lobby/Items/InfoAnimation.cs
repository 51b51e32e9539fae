/*
 * Counts down the time of the current picture with each frame and then shows the next, returning
 * to index 0 after the last. It needs at least one picture by the time it starts.
 */
namespace Brinewake.Lobby.Items;

/// <summary>Repeats a short sequence of pictures.</summary>
public sealed class InfoAnimation : Component
{
    Image image = null!;
    float timer;
    int currentIndex;

    public Sprite[] animationArray = [];
    /// <summary>Pictures per second.</summary>
    public float sampleRate = 3;

    protected override void OnStarted()
    {
        image = Object.Get<Image>()!;
        Show(0);
    }

    protected override void OnFrame(float seconds)
    {
        if ((timer -= seconds) <= 0) Show((currentIndex + 1) % animationArray.Length);
    }

    void Show(int index) => (currentIndex, image.Sprite, timer) = (index, animationArray[index], 1 / sampleRate);
}
