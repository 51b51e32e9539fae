/*
 * Lets the player pick a side in the race and sends the choice to the server. Init binds the
 * buttons to the event's factions, and a click on one goes through OnFactionSelected to Select,
 * which keeps the id that the later steps read. OnConfirmClick asks, Join sends the request, and
 * OnJoined records the answer in the profile. Closing then leads on to the progress dialog if the
 * profile holds a choice for this event.
 */
namespace Brinewake.Lobby.Factions;

/// <summary>Announces the race, and lets the player join a faction permanently.</summary>
public sealed class SelectFactionDialog : AbstractEventDialog
{
    ModalWindow modalWindow = null!;
    string selectedFactionId = "";

    public required Button confirmButton;
    public required LocalizationKey confirmLabel, eventName, eventDescription;
    public required SelectFactionButton[] selectFactionButtons;

    string[] Sides => FactionEventsSettingsList.Get(EventRecord.eventId).factions;

    void Construct(ModalWindow modalWindow) => this.modalWindow = modalWindow;

    public override void Init(object? obj, Action onInitComplete)
    {
        EventRecord = (ShortEventsScheduleRecord)obj!;
        // Zip below stops at the shorter list, so too few factions would leave a button without
        // one. Surplus factions get no button.
        if (Sides.Length < selectFactionButtons.Length) throw new InvalidOperationException("Factions for event is less than required");
        eventName.SetTextId(Event.NameLocalizationKey);
        eventDescription.SetTextId(Event.DescriptionLocalizationKey ?? "");
        foreach (var (button, side) in selectFactionButtons.Zip(Sides)) button.Init(FactionsList.Get(side), OnFactionSelected);
        base.Init(obj, onInitComplete);
    }

    /// <summary>
    /// Drops a choice left from an earlier opening, so confirming is disabled until a new click.
    /// </summary>
    public override void Activate()
    {
        base.Activate();
        foreach (var button in selectFactionButtons) button.Reset();
        Select("");
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.HideNamePanel();
        TopDataPanel.ShowExperiencePanel(false);
    }

    void OnFactionSelected(string factionId)
    {
        // Afterwards the clicked button is selected and undimmed, and the others are the reverse.
        foreach (var button in selectFactionButtons)
        {
            button.SetSelected(button.FactionId == factionId);
            button.SetDimmed(button.FactionId != factionId);
        }
        Select(factionId);
    }

    void Select(string factionId)
    {
        selectedFactionId = factionId;
        confirmButton.Interactable = factionId.Length > 0;
        confirmLabel.SetTextId(factionId.Length > 0 ? "faction_join_" + factionId : "faction_choose");
    }

    /// <summary>Asks for confirmation, since the choice cannot be undone.</summary>
    public void OnConfirmClick()
    {
        // The first faction that was not chosen names the refusal text: with the sides [a, b] and
        // b selected, the key ends in a.
        var other = Sides.FirstOrDefault(side => side != selectedFactionId);
        if (selectedFactionId.Length > 0)
            modalWindow.ShowConfirm("faction_confirmation_title", "faction_refused_" + other, "common_button_yes", Join);
    }

    /// <summary>
    /// Nothing is recorded yet; the profile changes when OnJoined gets the server's answer.
    /// </summary>
    void Join()
    {
        modalWindow.Close();
        ServerConnection.SelectFactionRequest(selectedFactionId, OnJoined);
    }

    /// <param name="factionId">Empty if the race ended before the player had decided.</param>
    void OnJoined(string factionId)
    {
        if (factionId.Length > 0)
        {
            // Has to be stored before the dialog closes, since Deactivate reads it to decide
            // whether progress is shown next. It keeps the record's id, which Deactivate compares,
            // and not the eventId by which Sides finds the factions.
            UserProfile.Instance.factionData = new() { eventId = EventRecord.id, factionId = factionId };
            NewEntitiesService.RemoveUnseenTemplate(EventRecord.id, TemplateNotificationType.GameMode);
            AnalyticsUtils.SendEvent("faction_selected", new Dictionary<string, object>
            {
                ["faction_selected"] = Array.IndexOf(Sides, factionId),
                ["is_selected_on_announce"] = onCloseAction != null,
                ["level"] = UserProfile.Instance.level,
            });
        }
        // The player may have closed the dialog while the request was running.
        if (IsOpened) TryToDeactivate();
    }

    public override void Deactivate()
    {
        // The eventId check keeps a choice from another event from opening this event's progress.
        if (UserProfile.Instance.factionData is { factionId.Length: > 0 } side && side.eventId == EventRecord.id)
            DialogController.PutDialogInStack(new(Dialog.FactionsProgress, EventRecord));
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}
