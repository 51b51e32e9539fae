/*
 * Presses the top panel's back button when its step starts, then fires. An inactive trigger does
 * neither.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class AutoBackButtonClickTrigger : BaseTutorialStepTrigger
{
    TopDataPanel topDataPanel = null!;

    void Construct(TopDataPanel topDataPanel) => this.topDataPanel = topDataPanel;

    public override void OnStart()
    {
        if (!active) return;
        topDataPanel.OnBackButtonClick();
        Fire();
    }
}
