/*
 * Turns a record of amounts into packs, each with a counter and an action for arriving icons.
 * PacksOf first settles losses and unusable kinds through TakeLosses, then lists what is left.
 * When icons arrive, the action takes their amount off the shared deferred reward, adds it to the
 * profile and only then starts the counter's animation. The deferred reward and the profile have
 * to change together, or an amount would be lost or counted twice.
 */
namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>The part that says where each kind of resource flies to and what happens when it arrives.</summary>
public sealed partial class RewardResourcesUI
{
    static RecourcesReward Deferred => UserProfile.DeferredRecourcesReward;
    static ProfileData Player => UserProfile.Instance;

    /// <summary>In starting order. Experience comes last, because it may lead to a level-up.</summary>
    PackResourceSettings[] PacksOf(RecourcesReward record)
    {
        // The counters are picked once, when the packs are made. The actions look up the home
        // screen again on arrival, because another screen or dialog may have opened meanwhile.
        var (home, panel, player, settings) = (Home, topDataPanel, topDataPanel.playerIconContainer, targetAnimationSettings);
        var (season, tasks) =
            (home?.BattlePassResourceContainer ?? panel.battlePassResourceContainer, dialogController.CurrentDialog as ITaskPointsCounter);
        // Has to come before the list, because each pack copies its amount from the record when it
        // is created.
        TakeLosses(record);
        PackResourceSettings[] all =
        [
            Pack(RewardItemType.SkirmishRating, home?.RatingResourceContainer ?? player, ShowSkirmishRating),
            Pack(RewardItemType.Soft, panel.softCashResourceContainer, () => panel.AddSoftCashWithAnimation(settings, Player.softCash)),
            Pack(RewardItemType.Hard, panel.hardCashResourceContainer, () => panel.AddHardCashWithAnimation(settings, Player.hardCash)),
            Pack(RewardItemType.CaptainMedals, panel.captainMedalsResourceContainer,
                () => panel.AddMedalsWithAnimation(settings, Player.captainMedals)),
            Pack(RewardItemType.BattlePassPoints, season, ShowBattlePassPoints, isTold: true),
            Pack(RewardItemType.DailyTaskPoints, tasks?.DailyTaskPointsContainer ?? player, isTold: true),
            Pack(RewardItemType.ArmadaRating, home?.ArmadaResourceContainer ?? player, () => HomeBelow?.AddArmadaRatingWithAnimation(settings)),
            .. (record.shortEventPoints ?? []).Select(points => PackOfEvent(points.Key, points.Value)),
            new(RewardItemType.Experience, record.experience, player, AddExperience),
        ];
        // Drops kinds without an amount, and also the losses, which are still negative in the
        // record although they have been applied.
        return Array.FindAll(all, pack => pack.amount > 0);

        PackResourceSettings Pack(RewardItemType kind, TopDataPanel.ResourceContainer? counter, Action? show = null, bool isTold = false) =>
            new(kind, record[kind], counter, amount =>
            {
                // Their season may have ended while they were flying.
                if (kind == RewardItemType.BattlePassPoints) amount = Math.Min(amount, Deferred[kind]);
                // If 20 battle pass points arrive but only 5 are still deferred, the line above
                // has cut the amount to 5. For other kinds the full amount is taken off.
                Deferred[kind] -= amount;
                UserProfile.Modify(kind, amount, isTold);
                show?.Invoke();
            });

        // Events share one resource type, so the action has to remember the id to credit the right
        // one.
        PackResourceSettings PackOfEvent(string id, int points) =>
            new(RewardItemType.ShortEventPoints, points, home?.ShortEventPointsResourceContainer, amount => AddEventPoints(id, amount));
    }

    /// <summary>Losses are applied at once without an animation. Amounts that the player cannot use are dropped.</summary>
    static void TakeLosses(RecourcesReward record)
    {
        // Cleared in both places: in the record so that no pack is made, and in the deferred
        // reward so that the amount does not wait there for a later animation.
        foreach (var kind in Amounts.Kinds.Where(kind => !RewardSummary.IsOfUse(kind))) record[kind] = Deferred[kind] = 0;
        foreach (var kind in Amounts.Kinds.Where(kind => Amounts.IsRating(kind) && record[kind] < 0))
        {
            // The profile has to change before the deferred amount is cleared. If the record is
            // the deferred reward itself, clearing first would turn the loss into 0.
            UserProfile.Modify(kind, record[kind], true);
            Deferred[kind] = 0;
        }
        // Loops over a copy, because AddEventPointsAtOnce removes entries from what may be the
        // same dictionary. Entries of zero are cleared away here too.
        foreach (var (id, points) in record.shortEventPoints?.ToArray() ?? [])
            if (points < 1) AddEventPointsAtOnce(id, points);
    }

    static void AddEventPointsAtOnce(string id, int points)
    {
        UserProfile.AddShortEventsPoints(id, points, true);
        Deferred.shortEventPoints?.Remove(id);
    }

    /// <summary>The home screen, even below a dialog: its counters are not updated again when the dialog closes.</summary>
    static HomeScreen? HomeBelow =>
        LobbyUI.DoesInstanceExist() && LobbyUI.Instance.CurrentScreen == LobbyScreen.Home ? LobbyUI.Instance.GetCurrentScreen() as HomeScreen : null;

    /// <summary>The home screen, unless something other than a reward covers it.</summary>
    HomeScreen? Home => !dialogController.IsAnyDialogsInStack
        && dialogController.CurrentDialogName is Dialog.None or Dialog.Reward or Dialog.RewardRemastered ? HomeBelow : null;

    void ShowBattlePassPoints()
    {
        // Counts as 0 if the player has no battle pass. The animation runs on the home screen if
        // that is in view, otherwise on the top panel.
        var points = Player.battlePass?.points ?? 0;
        if (Home is { } home) home.AddBattlePassWithAnimation(targetAnimationSettings, points);
        else topDataPanel.AddBattlePassPointsWithAnimation(targetAnimationSettings, points);
    }

    void ShowSkirmishRating()
    {
        // Does nothing while another screen is open; the top panel gets the new rating either way.
        HomeBelow?.AddSkirmishRatingWithAnimation(targetAnimationSettings, Player.skirmishRating);
        topDataPanel.UpdateRatingValue(Player.skirmishRating);
    }

    void AddEventPoints(string id, int amount)
    {
        // With 10 points waiting, an arrival of 4 leaves 6, and another 6 removes the entry. An id
        // that is not waiting would go below zero and is removed as well.
        if (Deferred.shortEventPoints is { } waiting && (waiting[id] = waiting.GetValueOrDefault(id) - amount) <= 0) waiting.Remove(id);
        UserProfile.AddShortEventsPoints(id, amount, false);
        HomeBelow?.AddShortEventPointsWithAnimation(targetAnimationSettings);
    }

    void AddExperience(int amount)
    {
        Deferred.experience -= amount;
        // The profile gains the experience while the arguments are evaluated, so before the panel
        // starts its animation with the result.
        topDataPanel.AddExperienceWithAnimation(targetAnimationSettings, UserProfile.AddExperience(amount));
    }
}
