using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Core.Profile;

/// <summary>
/// The player's own profile, and what the screens of one run hand to each other. The rules service owns the truth;
/// this mirror follows by applying what each of its answers reports.
/// </summary>
public sealed partial class UserProfileStore
{
    /// <summary>None before the login.</summary>
    [AllowNull] public ProfileData Instance = null!;
    public List<AbstractData> shopContent = [];
    public long shopUpdateTime;
    public BattleParameters? battleParameters;
    /// <summary>The opponent found by matchmaking.</summary>
    public ProfileData? mmProfile;
    public BattleType currentBattleType;
    public string currentBattleShortEventId = "";
    public Reward? leagueSuccessReward;
    /// <summary>Gathered from all rewards until the player is shown it.</summary>
    public Reward? levelUpReward;
    public bool isPlayerLevelUp;
    public int numberOfLevelsReceived;
    public bool isWinLastBattle;
    /// <summary>Where the player stands in the campaign; arrives after the login.</summary>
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
    /// <summary>What is kept on this device only.</summary>
    public LocalData localData = new();
    /// <summary>With the step index the point of the tutorial still to be saved; -1 when there is none.</summary>
    public int tutorialSequenceIndex = -1;
    public int tutorialSequenceStepIndex = -1;
    /// <summary>In this run of the game.</summary>
    public int skirmishLostStreak;
    public bool IsFirstSessionToday;
    public string? nearestFreeProductId;
    public DailyTaskData[] DailyTasks = [];
    public DailyTasksMilestoneData[] DailyTasksMilestones = [];
    public long RefreshTimeDailyTasks;
    public bool ForceRefreshDailyTasks;
    /// <summary>The products of the day, and whether each was taken.</summary>
    public Dictionary<string, (bool IsTaken, Reward Reward)> EverydayProducts = [];
    public MissionData[]? achievements;
    /// <summary>Granted, but still flying to the counters.</summary>
    public RecourcesReward DeferredRecourcesReward = new();
    public SkirmishLeagueData? SkirmishLeagueData;
    public List<string> SkirmishLeaguesCompleted = [];
    public List<string> TutorialViewedHints = [];
    public string LastGeolocation = "US";
    /// <summary>The booster used in the coming battle.</summary>
    public string enabledBooster = "";
    public int UserId;
    public bool IsNewDailyProductsViewed = true;
    /// <summary>Whether the server's tables lie in the player's folder.</summary>
    public bool TablesLoaded;
    public Reward? ShortEventMilestonesReward;
    public string InstallReferer = "";
    /// <summary>The screen to show when the lobby opens next.</summary>
    public LobbyScreen lastScreen;
    public bool PlayerUnlockRegion;
    /// <summary>Chests that the last battle has brought, for its debriefing.</summary>
    public List<RewardAdditionalData>? additionalRewards;
    /// <summary>The chain of battles under way.</summary>
    public ArmadaDataManager? ArmadaManager;
    public RaidDataManager? RaidManager;

    readonly SessionTimer freeProductTimer = new(), tmpTriggerTimer = new(), endOfDayTimer = new(), battlePassTimer = new();

    /// <summary>The country has changed.</summary>
    public event Action? onGeolocationChanged;
    /// <summary>The league has arrived from the rules service.</summary>
    public event Action? onSkirmishLeagueReceived;

    public long SessionLength => Utils.GetCurrentTime() - sessionStartTime;
    public bool GDPRAccepted => World.Current.Preferences.Number("gdpr_shown_status") > 0;
}
