namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Any press, which also does what it always does, or the back key, which takes away the hint before anything else.</summary>
public sealed class ClickAnywhereTrigger : BaseTutorialStepTrigger
{
    protected override void OnCreated() => World.Ui.Back += OnBack;
    protected override void OnDestroyed()
    {
        World.Ui.Back -= OnBack;
        base.OnDestroyed();
    }

    void OnBack() { if (active) Fire(); }

    protected override void OnFrame(float seconds)
    {
        if (active && World.Ui.PressedThisFrame && World.Ui.Pointer.Button == 0) Fire();
    }
}
