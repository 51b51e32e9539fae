namespace Brinewake.Lobby;

/// <summary>The harbour, from where every other place is reached.</summary>
public sealed partial class HomeScreen : AbstractLobbyScreen
{
    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.HideNamePanel();
        TopDataPanel.ShowExperiencePanel(true);
    }
}
