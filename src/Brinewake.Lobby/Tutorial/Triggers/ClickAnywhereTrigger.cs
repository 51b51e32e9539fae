namespace Brinewake.Lobby.Tutorial.Triggers;

/// <summary>
/// Fires on any click, any button pressed by its key, and the back key. Buttons still work as usual; the back key only closes the hint.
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
        if (active && World.Ui.PressedThisFrame) Fire();
    }
}
