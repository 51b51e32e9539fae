namespace Brinewake.Lobby.Skirmish;

/// <summary>Shows the player's league, the best players of all leagues, and the reward of each league.</summary>
public sealed class SkirmishLeagueDialog : WindowDialog
{
    /// <summary>Reloads the tables, since ratings may have changed.</summary>
    public override void Init(object? obj, Action onInitComplete)
    {
        foreach (var table in Object.FindAll<SkirmishCurrentLeaguePanel>()) table.Renew();
        foreach (var table in Object.FindAll<SkirmishLeaderboardPanel>()) table.Renew();
        base.Init(obj, onInitComplete);
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.ShowRightPanel(false);
        TopDataPanel.HideNamePanel();
    }
}
