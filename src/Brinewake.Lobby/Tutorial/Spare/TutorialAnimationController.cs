/*
 * PlayAnimation blocks the lobby, copies the chosen character into the container and shows the
 * scene. The character's idle event is passed on as a step trigger. Close plays the exit clip, and
 * OnEnd, called by the animation's end event, removes the character and the block.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

/// <summary>Lets a character enter, act and leave. Until he has left, the lobby does not change its screen.</summary>
public sealed class TutorialAnimationController : Component
{
    public enum Variant : byte { None, Top, Left, Right }

    public sealed class CharacterAnimation
    {
        public Variant type;
        public required Template<TutorialAnimationConfig> animation;
    }

    TutorialAnimationConfig? currentAnimation;
    /// <summary>
    /// Remembers the argument of Close until OnEnd runs, which may be many frames later.
    /// </summary>
    bool stepTrigger;

    public required TutorialRenderController scene;
    public required SceneObject animationContainer;
    public CharacterAnimation[] animations = [];

    public bool IsAnimationEnabled => currentAnimation != null;
    public Variant CurrentAnimationVariant { get; private set; }

    protected override void OnCreated()
    {
        this.Listen(GlobalEvents.OnTutorialAnimationIdle, OnIdle);
        this.Listen(GlobalEvents.OnTutorialAnimationEnd, OnEnd);
    }

    public void PlayAnimation(Variant variant)
    {
        // Looked up before anything changes, so a missing variant throws without leaving a block
        // behind.
        var chosen = Array.Find(animations, one => one.type == variant)
            ?? throw new InvalidOperationException($"There is no figure that comes from {variant}");
        TutorialBlock.AddBlock(TutorialBlock.BlockType.Animation);
        scene.Object.Active = Object.Active = true;
        currentAnimation = chosen.animation.Copy(animationContainer);
        currentAnimation.anchor.SetCamera(scene.GetCamera());
        CurrentAnimationVariant = variant;
    }

    static void OnIdle() => GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);

    public void Close(bool stepTrigger)
    {
        this.stepTrigger = stepTrigger;
        // With an animator the cleanup waits for OnTutorialAnimationEnd; without one no clip can
        // send it, so OnEnd is called directly.
        if (currentAnimation?.animator is { } animator) animator.Play("Exit");
        else OnEnd();
    }

    void OnEnd()
    {
        // Close can lead here with no character present; then there is no block of PlayAnimation
        // to remove.
        if (currentAnimation != null) TutorialBlock.RemoveBlock(TutorialBlock.BlockType.Animation);
        currentAnimation?.Object.Destroy();
        (currentAnimation, CurrentAnimationVariant) = (null, Variant.None);
        scene.Object.Active = Object.Active = false;
        // Sent last, so that listeners find the character gone and the block removed.
        if (stepTrigger) GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);
    }
}
