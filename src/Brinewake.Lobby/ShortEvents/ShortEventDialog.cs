/*
 * Presents one event with its rule and trophy road, and starts a battle for it with the player's
 * current ship. Init fills in what depends on the event, and Activate then adds what depends on
 * the ship. OnShipChanged runs again when another ship is equipped or a repair ends. A fight goes
 * from OnStartBattleClick through two server requests, an opponent search and the start of the
 * event battle, to StartBattle.
 */
namespace Brinewake.Lobby.ShortEvents;

/// <summary>The weekly event: its special rule in battle, its rewards, and the button to fight.</summary>
public sealed class ShortEventDialog : AbstractEventDialog
{
    public sealed record Settings(ShortEventsScheduleRecord eventRecordTemplate);

    LobbyLogic lobbyLogic = null!;
    Routine? repair;

    public required Image cover, descriptionIcon, shipIcon;
    public required Rect coverFrame;
    public required LocalizationKey eventName, eventDescription, shipName, buttonBlockReason;
    public required SceneObject descriptionContainer, screenBlocker;
    public required Text shipPower;
    public required CommonTrophyRoad trophyRoad;
    public required Button fightButton;
    public string noCrewReasonKey = "short_event_no_crew", shipOnRepairReasonKey = "short_event_repair";

    static ShipData? Ship => UserProfile.Instance.GetCurrentShip();
    /// <summary>
    /// Zero until the profile holds data for this event.
    /// </summary>
    int Points => UserProfile.GetShortEventData(EventRecord.id)?.points ?? 0;

    void Construct(LobbyLogic lobbyLogic) => this.lobbyLogic = lobbyLogic;

    protected override void OnCreated() => this.Listen(LobbyEvents.NewShipEquipped, OnShipChanged);

    public override void Init(object? obj, Action onInitComplete)
    {
        // Stays on until Activate, so the screen is covered while the dialog is being prepared.
        screenBlocker.Active = true;
        // Set before anything else is filled in, because Event, Points and the base class's timer
        // take their data from it.
        EventRecord = ((Settings)obj!).eventRecordTemplate;
        eventName.SetTextId(Event.NameLocalizationKey);
        coverFrame.Paint = "event." + Event.Cover;
        cover.ShowIcon(Event.Cover, SpriteFactory.TYPE_SHORT_EVENTS);
        ShowDescription();
        trophyRoad.Init(Points, Event.GenerateTrophyRoadData(), RewardItemType.ShortEventPoints);
        trophyRoad.UpdateCardsState(Points);
        base.Init(obj, onInitComplete);
    }

    /// <summary>Describes the booster that both ships receive, or else the event's own rule.</summary>
    void ShowDescription()
    {
        if (BoosterTemplateList.TryGetValue(Event.BoosterId, out var booster))
        {
            eventDescription.SetTextId(booster.GetLocalizationDescriptionKey());
            // The text id goes in first, then the booster's values for its placeholders; an empty
            // list stands in when the factory creates no booster.
            eventDescription.Localize(BoosterFactory.Create(booster)?.GetBoosterValues() ?? []);
            descriptionIcon.ShowIcon(booster);
        }
        else
        {
            eventDescription.SetTextId(Event.DescriptionLocalizationKey ?? "");
            descriptionIcon.ShowIcon(Event.Icon, SpriteFactory.TYPE_SHORT_EVENTS);
        }
        // An event with neither a booster nor a description of its own hides the whole block.
        descriptionContainer.Active = eventDescription.GetTextId().Length > 0;
    }

    public override void Activate()
    {
        base.Activate();
        screenBlocker.Active = false;
        OnShipChanged();
        trophyRoad.SnapToCurrentRating(Points);
    }

    public void OnShipChanged()
    {
        // The equip event can arrive while the dialog is closed, and there may be no current ship.
        if (!IsOpened || Ship is not { } ship) return;
        fightButton.Interactable = ship.IsReadyForBattle();
        buttonBlockReason.Object.Active = !fightButton.Interactable;
        // A missing crew is named before a needed repair, so a damaged ship without crew shows the
        // crew reason. The text is empty when neither applies.
        buttonBlockReason.SetTextId(!ship.HasCrew() ? noCrewReasonKey : ship.NeedRepair() ? shipOnRepairReasonKey : "");
        shipName.SetTextId(ship.template.GetLocalizationNameKey());
        shipPower.Value = $"{UserProfile.Instance.CalcBuildPowerForMM(ship.id, MMGamemode.Client)}";
        shipIcon.ShowIcon(ship.template);
        // Ends the wait for the previously shown ship, so only one wait runs at a time.
        repair?.Stop();
        if (ship.NeedRepair()) repair = Run(AwaitCarpenters(ship));
    }

    IEnumerator<Wait> AwaitCarpenters(ShipData ship)
    {
        // Holds on to the ship it was started for; OnShipChanged then reads the current one afresh
        // and enables the button if it is ready.
        yield return Wait.Until(() => !ship.NeedRepair());
        OnShipChanged();
    }

    public void OnShipClick()
    {
        TryToDeactivate();
        LobbyUI.Instance.OpenEquipmentScreen();
    }

    // ---- starting a battle

    public void OnStartBattleClick()
    {
        // Keeps the lobby blocked during the search; OnOpponentFound lifts the block if the fight
        // is called off.
        lobbyLogic.Block();
        ServerConnection.GetEnemyWithMatchMaking(true, (found, _) => OnOpponentFound(found));
    }

    void OnOpponentFound(ProfileData? mmEnemy)
    {
        // The event may have ended during the search for an opponent.
        if (!IsOpened || Utils.GetTimeLeft(EventRecord.EndDate) == 0)
        {
            lobbyLogic.Unblock();
            return;
        }
        // Set before the second request, so the id is in place when the answer leads to
        // StartBattle.
        UserProfile.currentBattleShortEventId = EventRecord.id;
        // A generated opponent comes from the last skirmish, and the player may have fought him already.
        ServerConnection.ShortEventStartBattle(generated => StartBattle(mmEnemy is { IsFakeProfile: false } ? mmEnemy : generated));
    }

    void StartBattle(ProfileData enemy)
    {
        UserProfile.currentBattleType = BattleType.ShortEvent;
        // Lets the lobby return to this event's dialog after the battle, with the end date passed
        // along.
        LobbyUI.SetLastDialog(Dialog.ShortEvent, new Settings(EventRecord), EventRecord.EndDate);
        lobbyLogic.StartShortEventBattle(new() { playerProfile = UserProfile.Instance, enemyProfile = enemy, eventBooster = Event.BoosterId });
        // The event's id doubles as the name of its weather, so a new event needs an enum member
        // called the same; otherwise a warning is logged and the battle still goes ahead.
        if (!Utils.TryParseEnum<EnvironmentEffectsManager.EnvironmentName>(Event.id, out var weather))
            World.Log.Warn($"No weather is called like the event '{Event.id}'");
        EnvironmentEffectsManager.Instance.SetEnvironmentEffects(weather);
    }
}
