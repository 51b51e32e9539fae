/*
 * Gives static access to one UserProfileState, which PerWorld supplies for the world in use. The
 * properties hold nothing themselves: each reads or writes the state's member of the same name,
 * and the events add and remove their handlers there too. A handler must therefore be removed
 * while the same world is in use as when it was added. Assigning a property here does not send a
 * request to the rules service or write to the preferences; requests and SaveLocalData are there
 * for that.
 */
using System.Diagnostics.CodeAnalysis;

namespace Brinewake.Core.Profile;

/// <summary>
/// The player's own profile, and what the screens of one run hand to each other. The rules service owns the truth;
/// this mirror follows by applying what each of its answers reports.
/// </summary>
public static partial class UserProfile
{
    /// <summary>
    /// A new value belongs in UserProfileState with a forwarding property here. A plain static
    /// field would be shared by all worlds.
    /// </summary>
    static readonly PerWorld<UserProfileState> state = new();
    /// <summary>
    /// Looked up anew at each access, so that the properties follow the world in use and do not
    /// hold on to an earlier state.
    /// </summary>
    static UserProfileState now => state.Value;

    /// <summary>None before the login.</summary>
    [AllowNull] public static ProfileData Instance { get => now.Instance!; set => now.Instance = value; }
    /// <summary>
    /// The list is handed on without a copy here, so a caller who changes it changes what the other
    /// screens see.
    /// </summary>
    public static List<AbstractData> shopContent { get => now.shopContent; set => now.shopContent = value; }
    public static long shopUpdateTime { get => now.shopUpdateTime; set => now.shopUpdateTime = value; }
    /// <summary>
    /// This, mmProfile, currentBattleType and currentBattleShortEventId are set one by one. A value
    /// left from the battle before stays until it is overwritten, so set all that apply when
    /// preparing a battle.
    /// </summary>
    public static BattleParameters? battleParameters { get => now.battleParameters; set => now.battleParameters = value; }
    /// <summary>The opponent found by matchmaking.</summary>
    public static ProfileData? mmProfile { get => now.mmProfile; set => now.mmProfile = value; }
    public static BattleType currentBattleType { get => now.currentBattleType; set => now.currentBattleType = value; }
    public static string currentBattleShortEventId { get => now.currentBattleShortEventId; set => now.currentBattleShortEventId = value; }
    /// <summary>
    /// Null means there is no reward to show, so check before use.
    /// </summary>
    public static Reward? leagueSuccessReward { get => now.leagueSuccessReward; set => now.leagueSuccessReward = value; }
    /// <summary>Gathered from all rewards until the player is shown it.</summary>
    public static Reward? levelUpReward { get => now.levelUpReward; set => now.levelUpReward = value; }
    /// <summary>
    /// This flag, numberOfLevelsReceived and levelUpReward are separate values that nothing here
    /// keeps in step; set and clear them together.
    /// </summary>
    public static bool isPlayerLevelUp { get => now.isPlayerLevelUp; set => now.isPlayerLevelUp = value; }
    public static int numberOfLevelsReceived { get => now.numberOfLevelsReceived; set => now.numberOfLevelsReceived = value; }
    public static bool isWinLastBattle { get => now.isWinLastBattle; set => now.isWinLastBattle = value; }
    /// <summary>Where the player stands in the campaign; arrives after the login.</summary>
    public static CampaignData? campaignData { get => now.campaignData; set => now.campaignData = value; }
    /// <summary>
    /// Kept by template id, so it stays meaningful when campaignData is replaced by a newer object.
    /// </summary>
    public static string lastCampaignBattleTemplateId { get => now.lastCampaignBattleTemplateId; set => now.lastCampaignBattleTemplateId = value; }
    public static bool lastSkirmishEnemyPredefined { get => now.lastSkirmishEnemyPredefined; set => now.lastSkirmishEnemyPredefined = value; }
    public static bool leagueChanged { get => now.leagueChanged; set => now.leagueChanged = value; }
    public static int tutorialSequenceCounter { get => now.tutorialSequenceCounter; set => now.tutorialSequenceCounter = value; }
    public static bool NeedOpenRegionScreen { get => now.NeedOpenRegionScreen; set => now.NeedOpenRegionScreen = value; }
    public static bool IsDailyTasksShown { get => now.IsDailyTasksShown; set => now.IsDailyTasksShown = value; }
    public static bool IsTapjoyShown { get => now.IsTapjoyShown; set => now.IsTapjoyShown = value; }
    public static bool IsCaptainAbilityHintShown { get => now.IsCaptainAbilityHintShown; set => now.IsCaptainAbilityHintShown = value; }
    /// <summary>
    /// Not part of LocalData, yet ResetLocalData puts this and LastRegionIndex back to -1, so a
    /// reader has to allow for -1 before using either as an index.
    /// </summary>
    public static int LastMapIndex { get => now.LastMapIndex; set => now.LastMapIndex = value; }
    public static int LastRegionIndex { get => now.LastRegionIndex; set => now.LastRegionIndex = value; }
    public static int LeagueWinsToPromote { get => now.LeagueWinsToPromote; set => now.LeagueWinsToPromote = value; }
    public static bool IsCurrentLeagueFinal { get => now.IsCurrentLeagueFinal; set => now.IsCurrentLeagueFinal = value; }
    /// <summary>
    /// The shelves and the rewards in LeagueRangeRewards are separate lists; replace both when the
    /// league changes, or one still describes the old league.
    /// </summary>
    public static List<int> LeagueShelvesRange { get => now.LeagueShelvesRange; set => now.LeagueShelvesRange = value; }
    public static List<LeagueRangeRewardData> LeagueRangeRewards { get => now.LeagueRangeRewards; set => now.LeagueRangeRewards = value; }
    public static bool IsBossBattle { get => now.IsBossBattle; set => now.IsBossBattle = value; }
    /// <summary>
    /// Has to come from Utils.GetCurrentTime, since SessionLength subtracts it from that clock.
    /// </summary>
    public static long sessionStartTime { get => now.sessionStartTime; set => now.sessionStartTime = value; }
    /// <summary>What is kept on this device only.</summary>
    public static LocalData localData { get => now.localData; set => now.localData = value; }
    /// <summary>With the step index the point of the tutorial still to be saved; -1 when there is none.</summary>
    public static int tutorialSequenceIndex { get => now.tutorialSequenceIndex; set => now.tutorialSequenceIndex = value; }
    /// <summary>
    /// Names a point only together with tutorialSequenceIndex. Set both, or a step of one sequence
    /// is saved under another. Here 0 is a real step, and -1 stands for nothing to save.
    /// </summary>
    public static int tutorialSequenceStepIndex { get => now.tutorialSequenceStepIndex; set => now.tutorialSequenceStepIndex = value; }
    public static int skirmishLostStreak { get => now.skirmishLostStreak; set => now.skirmishLostStreak = value; }
    public static bool IsFirstSessionToday { get => now.IsFirstSessionToday; set => now.IsFirstSessionToday = value; }
    /// <summary>
    /// Null when no free product is known.
    /// </summary>
    public static string? nearestFreeProductId { get => now.nearestFreeProductId; set => now.nearestFreeProductId = value; }
    public static DailyTaskData[] DailyTasks { get => now.DailyTasks; set => now.DailyTasks = value; }
    /// <summary>
    /// An array of its own beside DailyTasks: replacing the tasks leaves the milestones as they
    /// were.
    /// </summary>
    public static DailyTasksMilestoneData[] DailyTasksMilestones { get => now.DailyTasksMilestones; set => now.DailyTasksMilestones = value; }
    public static long RefreshTimeDailyTasks { get => now.RefreshTimeDailyTasks; set => now.RefreshTimeDailyTasks = value; }
    public static bool ForceRefreshDailyTasks { get => now.ForceRefreshDailyTasks; set => now.ForceRefreshDailyTasks = value; }
    /// <summary>The products of the day, and whether each was taken.</summary>
    public static Dictionary<string, (bool IsTaken, Reward Reward)> EverydayProducts { get => now.EverydayProducts; set => now.EverydayProducts = value; }
    /// <summary>
    /// Null is possible here, unlike for DailyTasks, so a reader has to check before going through
    /// the array.
    /// </summary>
    public static MissionData[]? achievements { get => now.achievements; set => now.achievements = value; }
    /// <summary>Granted, but still flying to the counters.</summary>
    public static RecourcesReward DeferredRecourcesReward { get => now.DeferredRecourcesReward; set => now.DeferredRecourcesReward = value; }
    /// <summary>
    /// Null until a league is set; onSkirmishLeagueReceived lets screens wait for it without asking
    /// again and again.
    /// </summary>
    public static SkirmishLeagueData? SkirmishLeagueData { get => now.SkirmishLeagueData; set => now.SkirmishLeagueData = value; }
    /// <summary>
    /// The stored counterpart is skirmishLeaguesCompleted in ServerProfileData. That record belongs
    /// to the rules service, so a lasting change has to be made there.
    /// </summary>
    public static List<string> SkirmishLeaguesCompleted { get => now.SkirmishLeaguesCompleted; set => now.SkirmishLeaguesCompleted = value; }
    /// <summary>
    /// Stored as the array viewedHints in ServerProfileData; adding a hint to this list alone does
    /// not write it to the document.
    /// </summary>
    public static List<string> TutorialViewedHints { get => now.TutorialViewedHints; set => now.TutorialViewedHints = value; }
    public static string LastGeolocation { get => now.LastGeolocation; set => now.LastGeolocation = value; }
    /// <summary>The booster used in the coming battle.</summary>
    public static string enabledBooster { get => now.enabledBooster; set => now.enabledBooster = value; }
    public static int UserId { get => now.UserId; set => now.UserId = value; }
    public static bool IsNewDailyProductsViewed { get => now.IsNewDailyProductsViewed; set => now.IsNewDailyProductsViewed = value; }
    /// <summary>Whether the server's tables lie in the player's folder.</summary>
    public static bool TablesLoaded { get => now.TablesLoaded; set => now.TablesLoaded = value; }
    /// <summary>
    /// Null when there is no milestone reward to show.
    /// </summary>
    public static Reward? ShortEventMilestonesReward { get => now.ShortEventMilestonesReward; set => now.ShortEventMilestonesReward = value; }
    public static string InstallReferer { get => now.InstallReferer; set => now.InstallReferer = value; }
    /// <summary>The screen to show when the lobby opens next.</summary>
    public static LobbyScreen lastScreen { get => now.lastScreen; set => now.lastScreen = value; }
    public static bool PlayerUnlockRegion { get => now.PlayerUnlockRegion; set => now.PlayerUnlockRegion = value; }
    /// <summary>Chests that the last battle has brought, for its debriefing.</summary>
    public static List<RewardAdditionalData>? additionalRewards { get => now.additionalRewards; set => now.additionalRewards = value; }

    /// <summary>The country has changed.</summary>
    public static event Action onGeolocationChanged { add => now.onGeolocationChanged += value; remove => now.onGeolocationChanged -= value; }
    /// <summary>The league has arrived from the rules service.</summary>
    public static event Action onSkirmishLeagueReceived { add => now.onSkirmishLeagueReceived += value; remove => now.onSkirmishLeagueReceived -= value; }

    /// <summary>
    /// In seconds: a start at 1000 and a clock at 1600 give 600. While sessionStartTime is 0 the
    /// result is the whole clock value, so set the start first.
    /// </summary>
    public static long SessionLength => Utils.GetCurrentTime() - sessionStartTime;
    /// <summary>
    /// The key has no player name in it, unlike that of the local data, so the answer holds for
    /// whoever plays on this device. Only numbers above 0 count as acceptance.
    /// </summary>
    public static bool GDPRAccepted => World.Current.Preferences.Number("gdpr_shown_status") > 0;
}
