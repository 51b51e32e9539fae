/*
 * Feeds the lobby's information queue with rewards of ended events and with announcements of new
 * ones. When a new list of events arrives, PayRaid and PayFaction claim what is due, and Keep
 * stores the result in the profile and asks the queue to check again. The queue asks HasInfoToShow
 * and then calls ShowInfo, which opens one dialog at a time. Closing that dialog unblocks the
 * queue. Announced events are remembered in the preferences, so they survive a restart.
 */
using Newtonsoft.Json;

namespace Brinewake.Lobby.ShortEvents;

/// <summary>The part that announces each new event once, and grants the rewards when a race or a raid has ended.</summary>
public sealed partial class ShortEventsController : IInformationProvider
{
    const string LAST_SHOWN_EVENT_INFO = "events_shown_info";
    /// <summary>
    /// With ten entries stored, an eleventh pushes out the oldest.
    /// </summary>
    const int MostRemembered = 10;

    /// <summary>The date is included so that an event that returns later is announced again.</summary>
    public sealed record ShownEventData(string recordId, DateTime startDate);

    public InformationType InfoType => InformationType.EventInfo;
    /// <summary>
    /// Each dialog that ShowInfo opens must therefore end in a callback that calls Unblock.
    /// </summary>
    public bool BlockController => true;
    IReadOnlyList<GlobalEvents> IInformationProvider.GlobalEvents =>
        [GlobalEvents.ScreenFadeOut, GlobalEvents.DialogClosed, GlobalEvents.PlayerFunctionsChanged];

    // ---- rewards of ended events. Both methods return whether a reward is on its way.

    /// <summary>Checks the service's list of events instead of ActiveEvents: a raid that is only hidden from the player has not ended.</summary>
    bool PayRaid() => UserProfile.Instance.raidData is { raidRecordId.Length: > 0 } raid && !Runs(raid.raidRecordId)
        && raid.TryClaimReward(false, reward =>
        {
            // Runs once the claim is answered, so amulets equipped for the raid return to storage
            // even when the reward is empty.
            UserProfile.Instance.amuletsStorage.MoveAllEquippedAmuletsToStorage(AmuletStorageType.Raid);
            Keep(reward, player => player.raidReward = reward);
        });

    bool PayFaction()
    {
        if (UserProfile.Instance.factionData is not { } side) return false;
        // Once set, the flag stays set, even if the event turns up in a later list.
        side.isEnded |= !Runs(side.eventId);
        if (side.factionId.Length == 0 || !side.isEnded) return false;
        ServerConnection.ClaimFactionReward(reward =>
        {
            // Clearing the faction data also keeps a later list of events from claiming this
            // reward again, since PayFaction needs a faction id.
            side.Clear();
            Keep(reward, player => player.factionReward = reward);
        });
        return true;
    }

    /// <summary>
    /// Needs the first answer from the service; OnEventsReceived stores the list before it calls
    /// the two pay methods.
    /// </summary>
    bool Runs(string recordId) => Array.Exists(activeEvents!, record => record.id == recordId);

    void Keep(Reward reward, Action<ProfileData> keep)
    {
        // Lifts the hold on HasInfoToShow before the provider check below, which would otherwise
        // find nothing to show.
        isPaying = false;
        // An empty reward is dropped here, so no reward dialog opens for it. The profile is
        // written even if the lobby has been left meanwhile; only the check is skipped then.
        if (reward.ThereAreRewards()) keep(UserProfile.Instance);
        if (this.Exists()) informationController?.ForceProviderCheck(this);
    }

    // ---- announcements

    static List<ShownEventData> ShownEvents =>
        JsonConvert.DeserializeObject<List<ShownEventData>>(World.Current.Preferences.Text(LAST_SHOWN_EVENT_INFO, "[]")) ?? [];

    ShortEventsScheduleRecord? NextToAnnounce
    {
        get
        {
            // Read once here, because each access to ShownEvents parses the stored text again.
            var shown = ShownEvents;
            // The service may not have told yet that an event has ended.
            return ActiveEvents?.FirstOrDefault(record => record.Event.HasAnnounement && IsOpen(record) && !HasChosenSide(record)
                && Utils.GetTimeLeft(record.EndDate) > 0 && !shown.Contains(Shown(record)));
        }
    }

    /// <summary>
    /// Records compare by value, so a freshly made one matches a stored one with the same id and
    /// start date.
    /// </summary>
    static ShownEventData Shown(ShortEventsScheduleRecord record) => new(record.id, record.BeginDate);

    /// <summary>Raids are unlocked later than other events.</summary>
    public static bool IsOpen(ShortEventsScheduleRecord record) => record.Event.Type != EventType.Raid || UserProfile.HasFunction(Functions.Raid);

    public bool HasInfoToShow() =>
        !isPaying && dialogController.IsQuiet()
        && (UserProfile.Instance is { raidReward: not null } or { factionReward: not null } || NextToAnnounce != null);

    /// <summary>
    /// Call it only after HasInfoToShow returned true, since the last branch expects an event to
    /// announce. Rewards come before announcements, and a raid reward before a faction reward; what
    /// remains is shown on later calls.
    /// </summary>
    public void ShowInfo()
    {
        var player = UserProfile.Instance;
        if (player.raidReward is { } prize)
            dialogController.OpenReward(prize, OnRaidRewardSeen, null,
                player.raidData is { isCleared: true } ? AdditionalViewType.Raid : AdditionalViewType.None);
        else if (player.factionReward is { } share) dialogController.OpenReward(share, OnFactionRewardSeen, null, AdditionalViewType.Factions);
        else Announce(NextToAnnounce!);
    }

    void OnRaidRewardSeen()
    {
        // Cleared before unblocking, or the next check would find the same reward again.
        UserProfile.Instance.raidReward = null;
        informationController!.Unblock();
    }

    void OnFactionRewardSeen()
    {
        UserProfile.Instance.factionReward = null;
        informationController!.Unblock();
    }

    void Announce(ShortEventsScheduleRecord record)
    {
        void OnClosed()
        {
            informationController!.Unblock();
            Remember(record);
        }
        dialogController.OpenDialog(record.Event.Type switch
        {
            EventType.Factions => new(Dialog.FactionsSelect, record, OnClosed),
            EventType.Raid => new(Dialog.AnnouncementRaidEvent, new ShortEventAnnouncementDialog.Settings(record), OnClosed),
            _ => new(Dialog.AnnouncementShortEvent, new ShortEventAnnouncementDialog.Settings(record), OnClosed),
        });
    }

    static void Remember(ShortEventsScheduleRecord record)
    {
        // Replaces an older entry for the same event, so a returning event takes one place in the
        // list, now as the newest.
        World.Current.Preferences.Set(LAST_SHOWN_EVENT_INFO,
            JsonConvert.SerializeObject(ShownEvents.Where(shown => shown.recordId != record.id).Append(Shown(record)).TakeLast(MostRemembered)));
        World.Current.Preferences.Save();
    }
}
