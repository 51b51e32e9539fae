using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Core.Profile;

/// <summary>
/// The local player's profile, and state that screens share during one run. The rules service holds the original; this copy applies the changes
/// reported in its answers.
/// </summary>
public sealed partial class UserProfileStore
{
    /// <summary>Null before the login.</summary>
    [AllowNull] public ProfileData Instance = null!;
    public List<AbstractData> shopContent = [];
    public long shopUpdateTime;
    public BattleParameters? battleParameters;
    /// <summary>The opponent found by matchmaking.</summary>
    public ProfileData? mmProfile;
    public BattleType currentBattleType;
    public string currentBattleShortEventId = "";
    public Reward? leagueSuccessReward;
    /// <summary>Accumulated from all rewards until it is shown to the player.</summary>
    public Reward? levelUpReward;
    public bool isPlayerLevelUp;
    public int numberOfLevelsReceived;
    public bool isWinLastBattle;
    /// <summary>The player's progress in the campaign; loaded after the login.</summary>
    public CampaignData? campaignData;
    public string lastCampaignBattleTemplateId = "";
    public bool lastSkirmishEnemyPredefined;
    public bool leagueChanged;
    public int tutorialSequenceCounter;
    public bool NeedOpenRegionScreen;
    public bool IsDailyTasksShown;
    public bool IsTapjoyShown;
    public bool IsCaptainAbilityHintShown;
    public int LastMapIndex = -1;
    public int LastRegionIndex = -1;
    public int LeagueWinsToPromote;
    public bool IsCurrentLeagueFinal;
    public List<int> LeagueShelvesRange = [];
    public List<LeagueRangeRewardData> LeagueRangeRewards = [];
    public bool IsBossBattle;
    public long sessionStartTime;
    /// <summary>Data stored on this device only.</summary>
    public LocalData localData = new();
    /// <summary>Together with the step index, the tutorial progress still to be saved; -1 if there is none.</summary>
    public int tutorialSequenceIndex = -1;
    public int tutorialSequenceStepIndex = -1;
    /// <summary>Consecutive defeats since the game was started.</summary>
    public int skirmishLostStreak;
    public bool IsFirstSessionToday;
    public string? nearestFreeProductId;
    public DailyTaskData[] DailyTasks = [];
    public DailyTasksMilestoneData[] DailyTasksMilestones = [];
    public long RefreshTimeDailyTasks;
    public bool ForceRefreshDailyTasks;
    /// <summary>Today's products, and whether each was taken.</summary>
    public Dictionary<string, (bool IsTaken, Reward Reward)> EverydayProducts = [];
    public MissionData[]? achievements;
    /// <summary>Granted rewards that are still flying to their counters.</summary>
    public RecourcesReward DeferredRecourcesReward = new();
    public SkirmishLeagueData? SkirmishLeagueData;
    public List<string> SkirmishLeaguesCompleted = [];
    public List<string> TutorialViewedHints = [];
    public string LastGeolocation = "US";
    /// <summary>The booster used in the coming battle.</summary>
    public string enabledBooster = "";
    public int UserId;
    public bool IsNewDailyProductsViewed = true;
    /// <summary>Whether the tables sent by the server are in the player's folder.</summary>
    public bool TablesLoaded;
    public Reward? ShortEventMilestonesReward;
    public string InstallReferer = "";
    /// <summary>The screen shown when the lobby opens next.</summary>
    public LobbyScreen lastScreen;
    public bool PlayerUnlockRegion;
    /// <summary>Chests from the last battle, for its debriefing.</summary>
    public List<RewardAdditionalData>? additionalRewards;
    /// <summary>The running armada or raid.</summary>
    public ArmadaDataManager? ArmadaManager;
    public RaidDataManager? RaidManager;

    readonly SessionTimer freeProductTimer = new(), tmpTriggerTimer = new(), endOfDayTimer = new(), battlePassTimer = new(),
        armadaFightTimer = new(), chestTimer = new();

    /// <summary>The player's country has changed.</summary>
    public event Action? onGeolocationChanged;

    public long SessionLength => Utils.GetCurrentTime() - sessionStartTime;
    public bool GDPRAccepted => World.Current.Preferences.Number("gdpr_shown_status") > 0;
}
