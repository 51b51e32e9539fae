/*
 * Holds the cards of the game modes and has each one draw itself. OnEnabled hands ShowCards to
 * KeepShowing; ShowCards first chooses between the event card and the faction card, then calls
 * Show on the cards it finds.
 */
namespace Brinewake.Lobby.Home;

/// <summary>Lists all game modes except league battles.</summary>
public sealed class GameModesDialog : WindowDialog
{
    ShortEventsController? shortEventsController;

    public required GameModeCampaignCard gameModeCampaignCard;
    public required GameModeRaidCard gameModeRaidCard;
    public required GameModeArmadaCard gameModeArmadaCard;
    public required GameModeEventCard gameModeEventCard;
    public required GameModeFactionCard gameModeFactionCard;

    void Construct(ShortEventsController? shortEventsController) => this.shortEventsController = shortEventsController;

    public override void Init(object? obj, Action onInitComplete)
    {
        // Nothing waits for the answer, as no callback is passed; the armada card reads the
        // profile when it is drawn.
        if (UserProfile.HasFunction(Functions.Armada)) ServerConnection.GetArmadaInfo(null);
        base.Init(obj, onInitComplete);
    }

    protected override void OnEnabled() => this.KeepShowing(ShowCards);

    void ShowCards()
    {
        // A booster event takes precedence over the race. With neither running, the event card
        // stays, since it can announce the next event.
        var isRace = shortEventsController?.GetFirstActiveEventRecord(EventType.Factions) != null
            && shortEventsController.GetFirstActiveEventRecord(EventType.Booster) == null;
        (gameModeEventCard.Object.Active, gameModeFactionCard.Object.Active) = (!isRace, isRace);
        foreach (var card in Object.FindAll<GameModeCard>()) card.Show();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowExperiencePanel(false);
        TopDataPanel.ShowRightPanel(true);
    }
}
