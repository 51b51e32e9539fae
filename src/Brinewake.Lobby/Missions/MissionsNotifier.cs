namespace Brinewake.Lobby.Missions;

/// <summary>Announces completed tasks by banners, one at a time. Some are delayed until the player has seen what completed the task.</summary>
public sealed class MissionsNotifier : Component, ISceneService
{
    public enum NotificationType { Mission, Achievement, DailyTask }
    public enum Trigger { None, GainSoft, GainHard, AcquireRating, AcquireLevel, Campaign }
    public readonly record struct Notification(string id, string title, string text, NotificationType type);

    const string MissionComplete = "notification_type_mission_complete", AchievementComplete = "notification_type_achievement_complete",
        DailyTaskComplete = "notification_type_daily_task_complete";
    const float FadeSeconds = 0.2f;

    /// <summary>Kept across scenes, so that tasks completed by a battle are announced on the home screen.</summary>
    sealed class Waiting
    {
        public readonly Queue<Notification> queue = [];
        public readonly Dictionary<Trigger, Queue<Notification>> delayedQueues = [];
    }

    static readonly PerWorld<Waiting> waitingNews = new();
    static Queue<Notification> queue => waitingNews.Value.queue;
    static Dictionary<Trigger, Queue<Notification>> delayedQueues => waitingNews.Value.delayedQueues;
    IAudioService? audioPlayer;
    DialogController? dialogController;
    TopDataPanel? topDataPanel;
    LoadingCurtain? loadingCurtain;
    Vector2 place;
    float showTimer;

    public required SceneObject notificationPanel;
    public required Group fading;
    public required Text title, text;
    public float onScreenTime = 3;
    /// <summary>Fits between the player's plate and the counters. Longer texts are scaled down.</summary>
    public float mostWidth = 560;

    void Construct(IAudioService? audioPlayer, DialogController? dialogController, TopDataPanel? topDataPanel, LoadingCurtain? loadingCurtain) =>
        (this.audioPlayer, this.dialogController, this.topDataPanel, this.loadingCurtain) =
        (audioPlayer, dialogController, topDataPanel, loadingCurtain);

    protected override void OnCreated()
    {
        place = notificationPanel.Rect!.Offset;
        notificationPanel.Active = false;
        this.Listen(GlobalEvents.AddMissionNotification, AddMission);
        this.Listen(GlobalEvents.AddAchievementNotification, AddAchievement);
        this.Listen(GlobalEvents.AddDailyTaskNotification, AddDailyTask);
    }

    /// <summary>The curtain is closed by now. The results of a battle have shown the new rating.</summary>
    protected override void OnStarted()
    {
        if (!BattleLogic.DoesInstanceExist()) TriggerDelayedNotifications(Trigger.AcquireRating);
    }

    void AddMission(object? id) => Add(MissionTemplateList.Get((string)id!), MissionComplete, NotificationType.Mission);

    /// <summary>Not announced while achievements are locked, since their rewards cannot be collected yet.</summary>
    void AddAchievement(object? id)
    {
        if (UserProfile.HasFunction(Functions.Achievements))
            Add(AchievementTemplateList.Get((string)id!), AchievementComplete, NotificationType.Achievement);
    }

    /// <summary>After a battle, the results show the daily tasks themselves.</summary>
    void AddDailyTask(object? id)
    {
        if (!UserProfile.HasFunction(Functions.DailyTasks) || IsResultShown) return;
        var task = Array.Find(UserProfile.DailyTasks, task => task.templateId == (string)id!);
        Add(DailyTaskTemplateList.Get((string)id!), DailyTaskComplete, NotificationType.DailyTask, task?.GetDescription());
    }

    void Add(AbstractMissionTemplate template, string titleKey, NotificationType type, string? description = null)
    {
        var trigger = TriggerOf(template);
        var waiting = trigger == Trigger.None ? queue : delayedQueues.TryGetValue(trigger, out var known) ? known : delayedQueues[trigger] = [];
        waiting.Enqueue(new(template.id, Localization.Instance.Get(titleKey), description ?? template.GetDescription(), type));
        ShowNext();
    }

    static Trigger TriggerOf(AbstractMissionTemplate template) => template.baseConditionId switch
    {
        "acquire_currency" =>
            ArgumentOf(template, "currency_type") switch { "soft" => Trigger.GainSoft, "hard" => Trigger.GainHard, _ => Trigger.None },
        "acquire_level" => Trigger.AcquireLevel,
        "achieve_rating" => Trigger.AcquireRating,
        "unlock_campaign_region" => Trigger.Campaign,
        _ => Trigger.None,
    };

    static string? ArgumentOf(AbstractMissionTemplate template, string condition) =>
        template.conditionsArgs.ElementAtOrDefault(Array.IndexOf(template.conditions, condition));

    /// <summary>Banners must not cover the announcement of a battle's result.</summary>
    static bool IsResultShown => BattleLogic.DoesInstanceExist() && BattleLogic.Instance.IsBattleEnded;

    /// <summary>These dialogs have their title where banners appear.</summary>
    bool IsCeremonyShown => dialogController?.CurrentDialogName is Dialog.Reward or Dialog.RewardRemastered or Dialog.Levelup or Dialog.AFKIncome;

    void ShowNext()
    {
        if (showTimer > 0 || IsCeremonyShown || IsResultShown || loadingCurtain is { IsVisible: true }) return;
        Notification next;
        do if (!queue.TryDequeue(out next)) return;
        while (IsCollected(next));
        (title.Value, text.Value) = (next.title, next.text);
        notificationPanel.Active = true;
        var scale = Math.Min(1, mostWidth / notificationPanel.Rect!.Size.X);
        notificationPanel.Scale = new(scale, scale, 1);
        showTimer = onScreenTime;
        fading.Alpha = 0;
        audioPlayer?.Play("get_achievement");
    }

    protected override void OnFrame(float seconds)
    {
        notificationPanel.Active = showTimer > 0 && !IsCeremonyShown;
        // Keeps clear of the player's plate beside it.
        notificationPanel.Rect!.Offset = place + new Vector2(topDataPanel?.BackButtonShift ?? 0, 0);
        if (notificationPanel.Active) showTimer -= seconds;
        fading.Alpha = Math.Clamp(Math.Min(showTimer, onScreenTime - showTimer) / FadeSeconds, 0, 1);
        ShowNext();
    }

    /// <summary>Shows the banners that were delayed until this moment.</summary>
    public bool TriggerDelayedNotifications(Trigger trigger)
    {
        if (!delayedQueues.Remove(trigger, out var waiting)) return false;
        foreach (var banner in waiting) queue.Enqueue(banner);
        ShowNext();
        return true;
    }

    /// <summary>
    /// Several stages may be complete at once. The player can collect their rewards one after the other, long before their banners are due.
    /// </summary>
    static bool IsCollected(Notification banner) =>
        banner.type == NotificationType.Achievement && UserProfile.achievements is { } known
            && AchievementTemplateList.GetAchievementWithStages(banner.id).ConvertAll(stage => stage.id) is var stages
            && Array.Find(known, achievement => stages.Contains(achievement.templateId)) is { } current
            && (current.isRewardClaimed || stages.IndexOf(current.templateId) > stages.IndexOf(banner.id));

    public void TriggerDelayedNotifications(RewardItemType gain) => TriggerDelayedNotifications(gain switch
    {
        RewardItemType.Soft => Trigger.GainSoft,
        RewardItemType.Hard => Trigger.GainHard,
        RewardItemType.SkirmishRating => Trigger.AcquireRating,
        _ => Trigger.None,
    });
}
