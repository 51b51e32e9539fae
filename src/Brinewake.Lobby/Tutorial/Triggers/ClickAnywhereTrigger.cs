namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>
/// Any press, also that of a button by its key, which does what it always does, or the back key, which takes away the hint before anything else.
/// </summary>
public sealed class ClickAnywhereTrigger : BaseTutorialStepTrigger
{
    protected override void OnCreated()
    {
        World.Ui.Back += OnBack;
        World.Ui.Clicked += OnClicked;
    }

    protected override void OnDestroyed()
    {
        World.Ui.Back -= OnBack;
        World.Ui.Clicked -= OnClicked;
        base.OnDestroyed();
    }

    void OnBack() { if (active) Fire(); }
    void OnClicked(bool works) => OnBack();

    protected override void OnFrame(float seconds)
    {
        if (active && World.Ui.PressedThisFrame && World.Ui.Pointer.Button == 0) Fire();
    }
}
