namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>Any press, which also does what it always does.</summary>
public sealed class ClickAnywhereTrigger : BaseTutorialStepTrigger
{
    protected override void OnFrame(float seconds)
    {
        if (active && World.Ui.PressedThisFrame && World.Ui.Pointer.Button == 0) Fire();
    }
}
