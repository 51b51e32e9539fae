/*
 * Translates the game's events into this service's calls. SendEvent first brings the player's data
 * up to date, then adds a special call for campaign battles, the tutorial or a new level, and
 * finally sends the event under its own name too. Parameters pass through FixAnalyticsParameters
 * and ConvertToDevToDevParams, so that only numbers and texts remain. It does not check
 * IsInitialized itself: AnalyticsUtils selects the initialized providers.
 */
using System.Collections;

namespace Brinewake.Core.Services.Analytics;

/// <summary>Tracks each player's progress: this service has its own calls for tutorial steps, levels and regions.</summary>
public sealed class DevToDevAnalyticsProvider(IReportService service) : IAnalyticsProvider
{
    const string Name = "devtodev";
    const int TutorialStart = -1, TutorialEnd = -2;

    (int Id, int Level, int Rating, string Name, string Ship) told;

    public bool IsInitialized { get; private set; }
    public bool ErrorWithStackTrace => false;

    public void Init()
    {
        if (IsInitialized) return;
        // Counts as initialized at once, without waiting for the status, which the empty callback
        // ignores.
        IsInitialized = true;
        service.Start(Name, _ => { });
    }

    public void SendEvent(string eventName, IReadOnlyDictionary<string, object>? parameters)
    {
        // Feedback written by players does not belong in statistics.
        if (eventName == "feedback") return;
        // Comes before the calls below, so that the service knows the current level and ship when
        // the event arrives.
        UpdateUserData();
        // The mode may be an enum value or a text, as it is compared in its text form. Missing
        // parameters give an empty text, which does not match, so parameters cannot be null in the
        // call.
        if (eventName is "battle_start" or "battle_end" && $"{parameters?.GetValueOrDefault("mode")}" == nameof(BattleType.Campaign))
            OnCampaignMission(eventName == "battle_start", parameters!);
        if (eventName is "tutorial_start" or "tutorial_end") Send("tutorial", ("step", eventName == "tutorial_start" ? TutorialStart : TutorialEnd));
        // Only an int matches; a level stored as a long or a text sends no such call, just the
        // event itself.
        if (eventName == "level_up" && parameters?.GetValueOrDefault("level") is int level) Send("level_up", ("level", level));
        SendCustomEvent(eventName, parameters);
    }

    public void SendDevEvent(string eventName, IReadOnlyDictionary<string, object>? parameters) { }
    /// <summary>
    /// The stack trace is left out, in line with ErrorWithStackTrace.
    /// </summary>
    public void SendError(string message, string stackTrace) => SendEvent("EXCEPTION", new Dictionary<string, object> { ["message"] = message });

    void Send(string call, params (string Key, object Value)[] values) =>
        service.Send(Name, call, values.ToDictionary(value => value.Key, value => value.Value));

    /// <summary>Sent only when the player's data has changed, not with every event.</summary>
    void UpdateUserData()
    {
        if (UserProfile.Instance is not { } player) return;
        // Only a change in one of these five values triggers sending. Other properties, such as
        // the language, travel along with the next such change.
        var now = (UserProfile.UserId, player.level, player.skirmishRating, player.name, player.activeShip);
        if (now == told) return;
        told = now;
        service.Send(Name, "user", AnalyticsUtils.Instance.GetAnalyticsProps());
    }

    /// <summary>A campaign region is reported as a progression with a start and an end.</summary>
    void OnCampaignMission(bool isStart, IReadOnlyDictionary<string, object> parameters)
    {
        // Without a region name there is nothing to report as a progression.
        if (parameters.GetValueOrDefault("campaign_map") is not string map) return;
        // A "battle_end" on map "m1" with the result "win" ends progression "m1" with success
        // true; another text gives false. Without a result in text form no end is sent.
        if (isStart) Send("progression_start", ("name", map), ("difficulty", 1), ("source", map));
        else if (parameters.GetValueOrDefault("battle_result") is string result)
            Send("progression_end", ("name", map), ("difficulty", 1), ("source", map), ("success", result == "win"));
    }

    void SendCustomEvent(string eventName, IReadOnlyDictionary<string, object>? parameters)
    {
        // Lists have to become texts first, because the conversion refuses arrays: an array of 1
        // and 2 turns into "1, 2".
        var converted = ConvertToDevToDevParams(eventName, FixAnalyticsParameters(parameters));
        // Null after conversion has two meanings: the event had no parameters and is still sent,
        // or one had an unsupported type and the event is dropped.
        if (parameters == null || converted != null) service.Send(Name, eventName, converted);
    }

    /// <summary>Converts lists to texts.</summary>
    public static IReadOnlyDictionary<string, object>? FixAnalyticsParameters(IReadOnlyDictionary<string, object>? parameters) =>
        parameters?.ToDictionary(parameter => parameter.Key,
            parameter => parameter.Value is Array list ? string.Join(", ", list.Cast<object?>()) : parameter.Value);

    public static IReadOnlyDictionary<string, object>? ConvertToDevToDevParams(string eventName, IReadOnlyDictionary<string, object>? parameters)
    {
        if (parameters == null) return null;
        var converted = EventParameters.Convert(parameters, text => text, out var fault);
        if (converted == null) World.Current.Log.Error($"DTD: Unknown parameter type! Log failed {eventName} : {fault}");
        return converted;
    }
}
