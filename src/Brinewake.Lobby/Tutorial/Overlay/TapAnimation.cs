/*
 * Loops through the pictures of a tapping hand and holds it over one target, even if that moves.
 * Init has to set the target before Play.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

public sealed class TapAnimation : AbstractGesture
{
    Rect target = null!;

    public Sprite[] frames = [];

    public void Init(Rect target)
    {
        this.target = target;
        MoveHand(target, target, 0);
    }

    public override void Play()
    {
        // Advance adds one first, so frame 0 is shown first. Three frames give 0, 1, 2, 0.
        currentFrameIndex = -1;
        Advance();
        base.Play();
    }

    void Advance()
    {
        currentFrameIndex = (currentFrameIndex + 1) % frames.Length;
        timer = 1f / sampleRate;
        Picture = frames[currentFrameIndex];
    }

    public override void UpdateWithTime(float deltaTime)
    {
        timer -= deltaTime;
        if (timer <= 0) Advance();
        MoveHand(target, target, 0);
    }
}
