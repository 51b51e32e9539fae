namespace Brinewake.Lobby.BattlePass;

/// <summary>Shows the player's progress, waiting rewards and the remaining time of the season, or when the next season begins.</summary>
public class BattlePassVisualButton : Component
{
    const string TitlePrefix = "battle_pass_", NextSeason = "home_next_season";

    float updateTimer;
    long targetTime;

    public required Text progressValue;
    public Text? title, timer, progressLevel;
    public Bar? fillProgress;
    public Image? picture;
    public SceneObject? rewardNotification;
    /// <summary>Hidden while the panel tells when the battle pass will be unlocked.</summary>
    public SceneObject? timerPanel;
    /// <summary>Only shown during a season that the player can take part in.</summary>
    public SceneObject? nextRewardInfo;

    protected static BattlePassData? Pass => UserProfile.Instance?.battlePass;

    /// <summary>The end of the season, or the start of the next one; MinValue if none is planned.</summary>
    protected static DateTime NextDate => Pass is { } pass ? Utils.ModifyEndDateForBattlePass(BattlePassTemplateList.Get(pass.id).endDate)
        : BattlePassTemplateList.GetNearestSeasonStartDate(Utils.GetCurrentTime());

    protected override void OnEnabled() => this.KeepShowing(Show);

    void Show()
    {
        (targetTime, updateTimer) = (Utils.GetTime(NextDate), 0);
        CheckProgress();
    }

    protected override void OnFrame(float seconds)
    {
        if (timer == null || (updateTimer -= World.RealSeconds) > 0) return;
        updateTimer = 1;
        timer.Value = Utils.FormatTimeForLeague(Utils.GetTimeLeft(targetTime), false);
    }

    void CheckProgress()
    {
        if (picture != null) picture.Grey = Pass == null ? 1 : 0;
        var isOpen = Pass != null && UserProfile.HasFunction(Functions.BattlePass);
        if (nextRewardInfo != null) nextRewardInfo.Active = isOpen;
        title?.Show(Pass is { } season ? TitlePrefix + BattlePassTemplateList.Get(season.id).title : NextSeason);
        if (timerPanel != null) timerPanel.Active = UserProfile.HasFunction(Functions.BattlePass);
        var waiting = isOpen ? Pass!.CountAvailableRewards() : 0;
        if (rewardNotification != null)
        {
            rewardNotification.Active = waiting > 0;
            rewardNotification.Find<Text>()!.Value = $"{waiting}";
        }
        if (Pass is not { } pass) return;
        var progress = BattlePassProgress.Of(pass);
        progressValue.Value = progress.Text;
        fillProgress?.Value = progress.Share;
        progressLevel?.Value = $"{progress.Level}";
    }
}
