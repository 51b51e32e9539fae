namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>Where each kind of resource flies to, and what happens when it arrives.</summary>
public sealed partial class RewardResourcesUI
{
    static RecourcesReward Deferred => UserProfile.DeferredRecourcesReward;
    static ProfileData Player => UserProfile.Instance;

    /// <summary>In the order in which they start; experience is last, because it may open the level road.</summary>
    PackResourceSettings[] PacksOf(RecourcesReward record)
    {
        var (home, player) = (Home, topDataPanel.playerIconContainer);
        TakeLosses(record);
        PackResourceSettings[] all =
        [
            new(RewardItemType.SkirmishRating, record.skirmishRating, home?.RatingResourceContainer ?? player, AddSkirmishRating),
            new(RewardItemType.Soft, record.softCash, topDataPanel.softCashResourceContainer, AddSoft),
            new(RewardItemType.Hard, record.hardCash, topDataPanel.hardCashResourceContainer, AddHard),
            new(RewardItemType.CaptainMedals, record.captainMedals, topDataPanel.captainMedalsResourceContainer, AddMedals),
            new(RewardItemType.BattlePassPoints, record.battlePassPoints, home?.BattlePassResourceContainer ?? topDataPanel.battlePassResourceContainer, AddBattlePassPoints),
            new(RewardItemType.DailyTaskPoints, record.dailyTaskPoints, (dialogController.CurrentDialog as ITaskPointsCounter)?.DailyTaskPointsContainer ?? player, AddDailyTaskPoints),
            new(RewardItemType.ArmadaRating, record.armadaRating, home?.ArmadaResourceContainer ?? player, AddArmadaRating),
            .. (record.shortEventPoints ?? []).Select(points => new PackResourceSettings(RewardItemType.ShortEventPoints, points.Value, home?.ShortEventPointsResourceContainer, amount => AddEventPoints(points.Key, amount))),
            new(RewardItemType.Experience, record.experience, player, AddExperience),
        ];
        return Array.FindAll(all, pack => pack.amount > 0);
    }

    /// <summary>Nothing flies away from the player: what is lost is gone at once.</summary>
    static void TakeLosses(RecourcesReward record)
    {
        if (record.skirmishRating < 0)
        {
            UserProfile.ModifySkirmishRating(record.skirmishRating, true);
            Deferred.skirmishRating = 0;
        }
        if (record.armadaRating < 0)
        {
            UserProfile.ModifyArmadaRating(record.armadaRating, true);
            Deferred.armadaRating = 0;
        }
        foreach (var (id, points) in record.shortEventPoints?.ToArray() ?? [])
            if (points < 1) AddEventPointsAtOnce(id, points);
    }

    static void AddEventPointsAtOnce(string id, int points)
    {
        UserProfile.AddShortEventsPoints(id, points, true);
        Deferred.shortEventPoints?.Remove(id);
    }

    /// <summary>The home screen, while nothing but a reward covers it.</summary>
    HomeScreen? Home => LobbyUI.DoesInstanceExist() && LobbyUI.Instance.CurrentScreen == LobbyScreen.Home && !dialogController.IsAnyDialogsInStack
        && dialogController.CurrentDialogName is Dialog.None or Dialog.Reward or Dialog.RewardRemastered ? LobbyUI.Instance.GetCurrentScreen() as HomeScreen : null;

    void AddSoft(int amount)
    {
        Deferred.softCash -= amount;
        UserProfile.ModifySoftCash(amount, false);
        topDataPanel.AddSoftCashWithAnimation(targetAnimationSettings, Player.softCash);
    }

    void AddHard(int amount)
    {
        Deferred.hardCash -= amount;
        UserProfile.ModifyHardCash(amount, false);
        topDataPanel.AddHardCashWithAnimation(targetAnimationSettings, Player.hardCash);
    }

    void AddMedals(int amount)
    {
        Deferred.captainMedals -= amount;
        UserProfile.ModifyCaptainMedals(amount, false);
        topDataPanel.AddMedalsWithAnimation(targetAnimationSettings, Player.captainMedals);
    }

    void AddBattlePassPoints(int amount)
    {
        Deferred.battlePassPoints -= amount;
        UserProfile.ModifyBattlePassPoints(amount, true);
        var points = Player.battlePass?.points ?? 0;
        if (Home is { } home) home.AddBattlePassWithAnimation(targetAnimationSettings, points);
        else topDataPanel.AddBattlePassPointsWithAnimation(targetAnimationSettings, points);
    }

    static void AddDailyTaskPoints(int amount)
    {
        Deferred.dailyTaskPoints -= amount;
        UserProfile.ModifyDailyTaskPoints(amount, true);
    }

    void AddSkirmishRating(int amount)
    {
        Deferred.skirmishRating -= amount;
        UserProfile.ModifySkirmishRating(amount, false);
        Home?.AddSkirmishRatingWithAnimation(targetAnimationSettings, Player.skirmishRating);
        topDataPanel.UpdateRatingValue(Player.skirmishRating);
    }

    void AddArmadaRating(int amount)
    {
        Deferred.armadaRating -= amount;
        UserProfile.ModifyArmadaRating(amount, false);
        Home?.AddArmadaRatingWithAnimation(targetAnimationSettings);
    }

    void AddEventPoints(string id, int amount)
    {
        if (Deferred.shortEventPoints is { } waiting && (waiting[id] = waiting.GetValueOrDefault(id) - amount) <= 0) waiting.Remove(id);
        UserProfile.AddShortEventsPoints(id, amount, false);
        Home?.AddShortEventPointsWithAnimation(targetAnimationSettings);
    }

    void AddExperience(int amount)
    {
        Deferred.experience -= amount;
        topDataPanel.AddExperienceWithAnimation(targetAnimationSettings, UserProfile.AddExperience(amount));
    }
}
