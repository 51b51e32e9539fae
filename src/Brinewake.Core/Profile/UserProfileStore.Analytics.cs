/*
 * Builds analytics events about the player and decides which of them go out. Unique events pass
 * IsFirst, which notes their key in localData, so they are sent again after ResetLocalData.
 * Non-tutorial events are dropped while a tutorial sequence runs. Resource and level-up events are
 * sent each time and start from the same player parameters, read from Instance at the moment of
 * the call.
 */
namespace Brinewake.Core.Profile;

/// <summary>Analytics about the player. Some events are sent once per device, some not during the tutorial.</summary>
public sealed partial class UserProfileStore
{
    /// <summary>
    /// Asks whether the instance exists before touching it. Between two sequences the tutorial does
    /// not count as running, even if it is still in progress.
    /// </summary>
    bool IsTutorialRunning => IsTutorialInProgress() && AbstractTutorial.DoesInstanceExist() && AbstractTutorial.Instance.currentSequence != null;

    public void SendUniqueEvent(string eventName, IReadOnlyDictionary<string, object>? parameters = null, bool isTraficQuality = false)
    {
        if (!IsFirst(eventName)) return;
        AnalyticsUtils.SendEvent(eventName, parameters);
        if (isTraficQuality) AnalyticsUtils.SendTrafficQalityEvent(eventName, parameters);
    }

    /// <summary>
    /// More than a question: the first call for a key notes it, saves and returns true, and later
    /// calls return false. The key is saved before the caller sends, so a failed sending is not
    /// repeated.
    /// </summary>
    bool IsFirst(string key)
    {
        if (localData.uniqueEvents.Contains(key)) return false;
        localData.uniqueEvents.Add(key);
        SaveLocalData();
        return true;
    }

    public void SendUniqueProgressEvent(string name, IReadOnlyDictionary<string, object>? parameters = null) =>
        SendUniqueEvent(name, parameters, true);

    public void SendUniqueNonTutorialEvent(string name, IReadOnlyDictionary<string, object>? parameters = null)
    {
        // The tutorial is checked before IsFirst, so an event held back here is not marked as sent
        // and can still go out later.
        if (!IsTutorialRunning) SendUniqueEvent(name, parameters);
    }

    public void SendNonTutorialEvent(string name, IReadOnlyDictionary<string, object>? parameters = null)
    {
        if (!IsTutorialRunning) AnalyticsUtils.SendEvent(name, parameters);
    }

    public void SendUniqueSequenceEvent(string eventName, string id, IReadOnlyDictionary<string, object>? parameters = null,
        bool isTraficQuality = false)
    {
        // The id is part of the key, so "chest_open" is sent once for "3" and once more for "4".
        // The plain event carries the id as a parameter, while the traffic event has the joined
        // "chest_open_3" as its name.
        var key = eventName + "_" + id;
        if (!IsFirst(key)) return;
        AnalyticsUtils.SendEvent(eventName, new Dictionary<string, object> { ["id"] = id });
        if (isTraficQuality) AnalyticsUtils.SendTrafficQalityEvent(key, parameters);
    }

    public void SendUniqueSequenceProgressEvent(string eventName, string id, IReadOnlyDictionary<string, object>? parameters = null) =>
        SendUniqueSequenceEvent(eventName, id, parameters, true);

    public void SendUniqueTutorialProgressEvent(string sequenceID, string sequenceName, string stepName)
    {
        // Tuples compare by value, so an equal pair is recognised, and the same step name in
        // another sequence counts as new.
        var step = Tuple.Create(sequenceID, stepName);
        if (localData.tutorialProgressEvents.Contains(step)) return;
        localData.tutorialProgressEvents.Add(step);
        AnalyticsUtils.SendEvent("tutorial_step", new Dictionary<string, object>
        {
            ["sequence_step"] = sequenceID + "_" + ShortStep(stepName),
            ["sequence"] = sequenceName,
            ["step"] = stepName,
        });
        SaveLocalData();
    }

    /// <summary>Steps are named like "12.What happens"; only the number is sent.</summary>
    static string ShortStep(string stepName) => stepName.IndexOf('.') is >= 0 and <= 2 and var dot ? stepName[..dot] : stepName;

    public void SendScreenChangeEvent(LobbyScreen screen, Enum from)
    {
        // Only tracked screens pass; the overload with strings does not filter and sends what it
        // is given, except during the tutorial.
        if (AnalyticsUtils.TrackedScreens.Contains(screen)) SendScreenChangeEvent($"{screen}", $"{from}");
    }

    public void SendScreenChangeEvent(Dialog dialog, Enum from)
    {
        if (AnalyticsUtils.TrackedDialogs.Contains(dialog)) SendScreenChangeEvent($"{dialog}", $"{from}");
    }

    public void SendScreenChangeEvent(string screen, string from) =>
        SendNonTutorialEvent("screen_open", new Dictionary<string, object> { ["screen"] = screen, ["from"] = from });

    public void SendRatingChangeEvent(string type, int amount, int balance) =>
        AnalyticsUtils.SendEvent("rating_change", new Dictionary<string, object> { ["type"] = type, ["amount"] = amount, ["balance"] = balance });

    public void SendResourceEarnedEvent(RewardItemType type, Reward.Source source, int amount, int balance, string additionalInfo = "")
    {
        var parameters = ResourceParameters(type, amount, balance);
        parameters["source"] = source.ToString();
        // An empty text means no information, and the key is left out.
        if (additionalInfo != "") parameters["additional_info"] = additionalInfo;
        // Battle pass points carry the faction only during an active faction event.
        if (type == RewardItemType.BattlePassPoints && FactionIndex() is { } faction) parameters["faction"] = faction;
        AnalyticsUtils.SendEvent("resource_earn", parameters);
    }

    public void SendResourceSpendEvent(RewardItemType type, string target, int amount, int balance, string targetId = "")
    {
        var parameters = ResourceParameters(type, amount, balance);
        parameters["target"] = target;
        if (targetId != "") parameters["target_id"] = targetId;
        AnalyticsUtils.SendEvent("resource_spend", parameters);
    }

    /// <summary>
    /// Starts from a copy of the player's parameters; the indexers would replace an equal key
    /// instead of throwing.
    /// </summary>
    Dictionary<string, object> ResourceParameters(RewardItemType type, int amount, int balance) => new(PlayerParameters())
    {
        ["type"] = Utils.WriteEnum(type),
        ["amount"] = amount,
        ["balance"] = balance,
    };

    Dictionary<string, object> PlayerParameters() => new()
    {
        ["level"] = Instance.level,
        ["skirmish_rating"] = Instance.skirmishRating,
        ["cohort_day"] = GetCohortDay(),
        ["active_day"] = Instance.daysInGame,
    };

    /// <summary>
    /// Null when no faction event is active or the schedule does not know it.
    /// </summary>
    int? FactionIndex()
    {
        if (Instance.factionData is not { IsFactionEventActive: true } faction
            || !ShortEventsScheduleTemplateList.TryGetValue(faction.eventId, out var record))
            return null;
        // The position in the event's settings, 0 for the first faction, so reordering that list
        // changes the numbers sent. A scheduled event must have settings, or this throws.
        return Array.IndexOf(FactionEventsSettingsList.Get(record.Event.id)!.factions, faction.factionId);
    }

    /// <summary>
    /// Takes level and balances from Instance, so the new level has to be applied before the call.
    /// </summary>
    void SendLevelUpAnalytics() => AnalyticsUtils.SendEvent("level_up", new Dictionary<string, object>(PlayerParameters())
    {
        ["soft_balance"] = Instance.softCash,
        ["hard_balance"] = Instance.hardCash,
    });
}
