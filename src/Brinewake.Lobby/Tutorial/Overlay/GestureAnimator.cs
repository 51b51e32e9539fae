/*
 * Plays one hand gesture at a time, a tap or a drag, on the object it belongs to. PlayTap and
 * PlayDragAndDrop first give the animation its rects with Init, then Play makes it current. From
 * then on OnFrame advances it, until StopCurrentAnimation clears it and hides the object.
 */
namespace Brinewake.Lobby.Tutorial.Overlay;

public sealed class GestureAnimator : Component
{
    public enum AnimationType { None, Tap, DragAndDrop }

    IGestureAnimation? currentAnimation;
    BlurService? blurService;

    public required TapAnimation tapAnimation;
    public required DragAndDropAnimation dragAndDropAnimation;

    void Construct(BlurService? blurService) => this.blurService = blurService;

    protected override void OnCreated() => Object.Active = false;
    protected override void OnFrame(float seconds) => currentAnimation?.UpdateWithTime(seconds);

    public void PlayDragAndDrop(Rect from, Rect to)
    {
        dragAndDropAnimation.Init(from, to);
        Play(dragAndDropAnimation);
    }

    public void PlayTap(Rect target)
    {
        tapAnimation.Init(target);
        Play(tapAnimation);
    }

    void Play(IGestureAnimation next)
    {
        currentAnimation = next;
        // An active blur has to be told about the hand as an additional object.
        // StopCurrentAnimation takes it out again.
        if (blurService is { IsActive: true }) blurService.ShowAdditionalObject(new ObjectOverBlur(Object, setOriginalIndex: true));
        Object.Active = true;
        next.Play();
    }

    public void StopCurrentAnimation()
    {
        currentAnimation?.Stop();
        currentAnimation = null;
        Object.Active = false;
        if (blurService is { IsActive: true }) blurService.HideAdditionalObject(Object);
    }
}
