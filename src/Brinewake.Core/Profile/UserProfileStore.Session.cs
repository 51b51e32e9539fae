/*
 * Starts a player's session and answers questions about the profile's state. SetProfile comes
 * first: it installs Instance, loads the local data, sets the daily triggers, asks the server for
 * daily state and starts the timers. OnEssentialDataRecieved then reads the additional data as
 * text by key, sends updated values back and requests the campaign data, whose arrival runs
 * OnCampaignDataLoaded. Reset undoes the session before another profile is installed. The
 * remaining methods look up functions, unlocked ships and the records of short events.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>The start of a session: installs the profile and loads the additional data.</summary>
public sealed partial class UserProfileStore
{
    /// <summary>Keys that the login requests besides the profile.</summary>
    public readonly IReadOnlyList<string> essentialDataKeys =
        ["viewed_hints", "creation_time", "sessions_num", "offers_show_time", "geo", "ads_info_is_shown", "last_login_time"];

    public void SetProfile(ProfileData profile)
    {
        Instance = profile;
        // Needs Instance, because the storage key contains the profile's name. The steps below
        // read or change the loaded record, so it cannot move further down.
        LoadLocalData();
        tutorialSequenceCounter = profile.tutorialSequenceIndex;
        profile.TryUpdateAvailableFunctions(false);
        LocalSaveManager.Load();
        NewEntitiesService.Load();
        // The time of the last visit is read later. Until then nobody counts as a returning player.
        sessionStartTime = profile.lastLoginTime = Utils.GetCurrentTime();
        // Must precede SetFirstLoginTrigger, which reads the IsFirstSessionToday set here.
        NoteLoginDay();
        GlobalEventManager.SendEvent(GlobalEvents.ProfileLoaded, profile);
        SetFirstLoginTrigger();
        // ToArray completes the list of names before the first removal, so removing entries cannot
        // disturb the enumeration.
        foreach (var name in TmpTriggerParams().ToArray()) localData.triggerParams.Remove(name);
        SaveLocalData();
        TrySetNextFreeProductTimer();
        StartTmpTriggerTimer();
        AskForDailyState();
        StartEndOfDayTimer();
        StartBattlePassTimer();
    }

    void NoteLoginDay()
    {
        var today = Utils.GetCurrentDate().ToString(DayFormat, CultureInfo.InvariantCulture);
        // Compared before lastLoginDate is overwritten below; the other way round no session would
        // count as the first. A device without a stored date counts as a first session.
        IsFirstSessionToday = localData.lastLoginDate != today;
        nearestFreeProductId = null;
        localData.lastLoginDate = today;
    }

    /// <summary>
    /// NoteLoginDay writes with this format and LastLoginDay parses with it, so a change makes
    /// stored dates unreadable. The invariant culture keeps the text independent of the device's
    /// language.
    /// </summary>
    const string DayFormat = "yyyy-MM-dd";

    /// <summary>
    /// Both triggers get the same value as text, "1" or "0", and SetTriggerParams saves them.
    /// </summary>
    void SetFirstLoginTrigger()
    {
        var value = IsFirstSessionToday ? "1" : "0";
        SetTriggerParams(["offer_first_login_of_day", "rate_first_login_of_day"], [value, value]);
    }

    void AskForDailyState()
    {
        UpdateEverydayProducts(false);
        ServerConnection.GetDailyTask(OnGetDailyTasks);
        ServerConnection.GetAchievementsData(OnGetAchievements);
        ServerConnection.GetSkirmishLeague(OnSkirmishLeagueReceived);
    }

    /// <summary>Called when the client restarts from the connection scene.</summary>
    public void Reset()
    {
        (Instance, mmProfile) = (null, null);
        // While this is null, OnCampaignDataLoaded leaves the seen dialogs alone.
        campaignData = null;
        // The document already contains all rewards. Those still flying to the counters would count twice, or go to the next player.
        (DeferredRecourcesReward, levelUpReward, isPlayerLevelUp, numberOfLevelsReceived) = (new(), null, false, 0);
        // These timers belong to this player and are started again for the next one.
        foreach (var timer in new[] { tmpTriggerTimer, freeProductTimer, endOfDayTimer, battlePassTimer, armadaFightTimer, chestTimer })
            timer.Cancel();
    }

    /// <summary>
    /// Expects SetProfile to have run, since it works on Instance and localData. Values to be
    /// stored on the server are gathered in changes and sent in one call.
    /// </summary>
    public void OnEssentialDataRecieved(IReadOnlyDictionary<string, string> data)
    {
        var time = Utils.GetCurrentTime();
        var changes = new Dictionary<string, string>();
        ReadCreation(data, changes, time);
        // The server's earlier value goes into the profile, while the current time is only queued
        // for the server. The profile thus keeps the earlier time during this session.
        Instance.lastLoginTime = ReadNumber(data, "last_login_time") ?? LastLoginDay(time);
        changes["last_login_time"] = time.ToString();
        // Relies on ReadCreation, which has already counted this session.
        changes["sessions_num"] = Instance.sessionsNum.ToString();
        ServerConnection.SetProfileAdditionalData(changes);
        // Missing or unreadable timers leave the profile's own in place. The loop below then caps
        // each end at now plus the offer's stay: at time 1000 with a stay of 600, an end of 5000
        // becomes 1600 and an end of 1200 remains. Timers of offers not in OffersExtraList are not
        // capped.
        Instance.offersTimers = ReadJson<Dictionary<string, OfferTimer>>(data, "offers_show_time") ?? Instance.offersTimers;
        // Limits timers that were started while the clock was ahead.
        foreach (var (id, timer) in Instance.offersTimers)
            if (OffersExtraList.TryGetValue(id, out var offer)) timer.timerEnds = Math.Min(timer.timerEnds, time + offer.StayFor(timer.isLastChance));
        // The hints arrive as one text separated by slashes; without the key the list is empty.
        TutorialViewedHints = data.TryGetValue("viewed_hints", out var hints) ? [.. hints.Split('/')] : [];
        ReadGeolocation(data);
        Instance.adsData.adsInfoIsShown = ReadJson<bool?>(data, "ads_info_is_shown") ?? Instance.adsData.adsInfoIsShown;
        ServerConnection.LoadCampaignData(OnCampaignDataLoaded);
        AnalyticsUtils.SendEvent("app_start", new Dictionary<string, object>
        {
            ["cohort_day"] = GetCohortDay(),
            ["abtest_group"] = Instance.abTestGroupName,
            ["active_day"] = Instance.daysInGame,
        });
    }

    /// <summary>If the creation time cannot be read, the profile's own is kept, so that the player does not count as new.</summary>
    void ReadCreation(IReadOnlyDictionary<string, string> data, Dictionary<string, string> changes, long time)
    {
        Instance.sessionsNum = 1;
        // A missing key marks a first login: the profile is created now, this is session 1, and
        // the time is queued for the server. Otherwise the stored creation time is only read, not
        // sent back.
        if (!data.ContainsKey("creation_time"))
        {
            Instance.creationTime = time;
            changes["creation_time"] = time.ToString();
            return;
        }
        // A creation time in the future means that the clock was ahead then.
        Instance.creationTime = Math.Min(time, ReadNumber(data, "creation_time") ?? Instance.creationTime);
        // A stored count of 7 makes this session 8. If the count is missing or unreadable, the 1
        // set above stays.
        if (ReadNumber(data, "sessions_num") is { } sessions) Instance.sessionsNum = sessions + 1;
        else World.Current.Log.Error("На сервере не сохранено количество сессий для игрока.");
    }

    long LastLoginDay(long time) =>
        DateTime.TryParseExact(localData.lastLoginDate, DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? Utils.GetTime(day) : time;

    /// <summary>
    /// Null means no usable value, so that callers can fall back with ?? while a stored 0 still
    /// counts. A missing key is silent; unreadable text is logged.
    /// </summary>
    static long? ReadNumber(IReadOnlyDictionary<string, string> data, string key)
    {
        if (!data.TryGetValue(key, out var text)) return null;
        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)) return number;
        LogUnreadable(key, text);
        return null;
    }

    /// <summary>
    /// Gives default for a missing key and for unreadable text. Callers use types that can be null,
    /// such as bool?, because a plain bool would turn a missing value into false.
    /// </summary>
    static T? ReadJson<T>(IReadOnlyDictionary<string, string> data, string key)
    {
        if (!data.TryGetValue(key, out var text)) return default;
        try { return JsonConvert.DeserializeObject<T>(text); }
        catch (JsonException) { LogUnreadable(key, text); }
        return default;
    }

    static void LogUnreadable(string key, string text) => World.Current.Log.Error($"The profile's {key} cannot be read: {text}");

    void ReadGeolocation(IReadOnlyDictionary<string, string> data)
    {
        // The country from the server is taken first and not sent back to it. The one from
        // Geolocation follows, at once if it is ready or else when its event arrives.
        if (data.TryGetValue("geo", out var country)) TryChangeGeolocation(country, false);
        if (Geolocation.Inited) TakeCountry();
        else Geolocation.onGeolocationAcquired += TakeCountry;
    }

    void TakeCountry()
    {
        // Unsubscribing makes this run once per subscription. It has no effect when the method was
        // called directly, since removing an absent handler does nothing.
        Geolocation.onGeolocationAcquired -= TakeCountry;
        TryChangeGeolocation(Geolocation.Country!, true);
    }

    public void TryChangeGeolocation(string country, bool sendOnServer)
    {
        // An unchanged country is neither sent nor announced, so taking the same one from both
        // sources causes a single notification.
        if (country == LastGeolocation) return;
        LastGeolocation = country;
        if (sendOnServer) ServerConnection.SetProfileAdditionalData(new Dictionary<string, string> { ["geo"] = country });
        onGeolocationChanged?.Invoke();
    }

    void OnCampaignDataLoaded()
    {
        CheckOffersForDisplayingInShop();
        // Goes on only if the campaign stands at its very start. Dialogs seen beyond
        // "campaign_0_0_region" then contradict that position, so the seen dialogs are cleared,
        // including those outside the campaign, and can be shown again.
        if (campaignData is not { map: 0, region: 0, waypoint: 0 }) return;
        if (!localData.viewedDialogs.Exists(id => id.StartsWith("campaign_", StringComparison.Ordinal) && id != "campaign_0_0_region")) return;
        World.Current.Log.Warn(" -- campaign seen dialogs reseted");
        localData.viewedDialogs.Clear();
        SaveLocalData();
    }

    /// <summary>Whole days since the profile was created.</summary>
    public int GetCohortDay() => (int)Math.Floor((Utils.GetCurrentTime() - Instance.creationTime) / (double)Utils.SECONDS_IN_DAY);

    /// <summary>Whether the player can use a function. A running tutorial may force or block it.</summary>
    public bool HasFunction(Functions func)
    {
        // Before a profile with functions is installed the answer is false, even for a function
        // that a tutorial would force.
        if (Instance?.availableFunctions is not { } functions) return false;
        var available = functions.Contains(func);
        if (!AbstractTutorial.DoesInstanceExist()) return available;
        // Blocking is asked only for available functions and forcing only for unavailable ones.
        return available ? !AbstractTutorial.Instance.IsFunctionBlocked(func) : AbstractTutorial.Instance.IsFunctionForced(func);
    }

    public bool IsShipUnlocked(string shipId) => Instance.unlockedShips.Contains(shipId);
    public bool IsPredefinedEnemiesCompleted() => Instance.IsPredefinedEnemiesCompleted();
    public string GetNextPredefinedSkirmishEnemyTemplateId() => "SkirmishEnemy" + Instance.skirmishNextPredefinedEnemyIndex;

    /// <summary>The events now running. Setting them drops the points of events that are over.</summary>
    public IReadOnlyList<ShortEventsScheduleRecord> CurrentShortEvents
    {
        // Records whose event is no longer in the schedule list are left out, but not removed.
        get =>
            [.. Instance.activeEventsData.Select(record => ShortEventsScheduleTemplateList.TryGetValue(record.eventRecordTemplateId, out var row)
                ? row : null).OfType<ShortEventsScheduleRecord>()];
        set
        {
            // Events that continue keep their record and points, and new ones get an empty record.
            // ToArray is needed because the query searches the same list that AddRange is
            // extending.
            var records = Instance.activeEventsData;
            records.RemoveAll(record => !value.Any(active => active.id == record.eventRecordTemplateId));
            records.AddRange(value.Where(active => GetShortEventData(active.id) == null)
                .Select(active => new ShortEventPlayerData(active.id)).ToArray());
        }
    }

    /// <summary>
    /// Null means that the player has no record for the event yet; AddShortEventsPoints creates one
    /// on that answer.
    /// </summary>
    public ShortEventPlayerData? GetShortEventData(string eventId) =>
        Instance.activeEventsData.Find(record => record.eventRecordTemplateId == eventId);

    /// <summary>Loads the active ship's model before a screen needs it.</summary>
    public void PreloadCurrentShip()
    {
        // Does nothing if no ship is active.
        if (Instance.GetCurrentShip() is { } ship) ResourcesManager.ShipsFactory.GetOriginalAssetAsync(ship.GetModelId(), null);
    }
}
