/*
 * Shows the player's progress in the faction race: Init keeps the schedule record, and Activate
 * uses it to look up the event's factions and to show and set up the panel of the player's own
 * side.
 */
namespace Brinewake.Lobby.Factions;

/// <summary>The state of the race from the player's side.</summary>
public sealed class FactionsProgressDialog : AbstractEventDialog
{
    public required LocalizationKey eventName;
    /// <summary>For players of the first and the last faction.</summary>
    public required FactionProgressPanel leftProgressPanel, rightProgressPanel;

    protected override bool SaysGoodbye => false;

    public override void Init(object? obj, Action onInitComplete)
    {
        EventRecord = (ShortEventsScheduleRecord)obj!;
        eventName.SetTextId(Event.NameLocalizationKey);
        base.Init(obj, onInitComplete);
    }

    public override void Activate()
    {
        base.Activate();
        var sides = FactionEventsSettingsList.Get(EventRecord.eventId).factions;
        // Without a chosen faction neither panel is touched. With the factions [a, b], a player of
        // b gets the right panel alone, and the left one is hidden without being set up.
        if (UserProfile.Instance.factionData is { factionId.Length: > 0 } chosen)
            foreach (var (panel, side) in new[] { (leftProgressPanel, sides[0]), (rightProgressPanel, sides[^1]) })
            {
                panel.Object.Active = chosen.factionId == side;
                if (panel.Object.Active) panel.Setup(EventRecord);
            }
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.HideNamePanel();
        TopDataPanel.ShowExperiencePanel(false);
    }

    public void OnRewardClaimed(Reward reward)
    {
        UserProfile.Instance.factionData?.Clear();
        DialogController.OpenReward(reward, viewType: AdditionalViewType.Factions);
    }
}
