using Newtonsoft.Json;

namespace Brinewake.Core.Server;

/// <summary>The profile document: the player, and additional data of the rules service.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SimulatorProfileContainer
{
    public const int CurrentVersion = 18;

    [JsonProperty] public long modifyTime;
    [JsonProperty] public int version;
    [JsonProperty] public BattleType currentBattleType;
    [JsonProperty] public string? currentBattleShortEventId;
    [JsonProperty(Required = Required.Always)] public ServerProfileData profile = new();
    /// <summary>Recreated whenever the document is loaded, like all members here without a JSON key.</summary>
    public ServerSkirmishLeagueData? leagueData;
    public ServerProfileData? skirmishEnemy;
    [JsonProperty] public ShopGetDataResponse? shopContent;
    [JsonProperty] public Mission[]? missions;
    [JsonProperty] public Achievement[]? achievements;
    public FactionMission[]? factionMissions;
    [JsonProperty] public ServerDailyTasksContainer? dailyTasks;
    [JsonProperty] public int currentLeagueOpponent = -1;
    [JsonProperty] public string? currentCampaignTemplate;
    [JsonProperty] public long adsRefreshTime;
    [JsonProperty] public List<string> ratedTemplatesId = [];
    public ServerProfileData? lastEnemy;
    public bool lastEnemyPredefined;
    public string? activeBooster;
    /// <summary>
    /// Seconds between the player's last change and this login. They are his time away if the game has crashed, so that nobody noted when he left.
    /// </summary>
    public long unreportedAbsence;
    /// <summary>Null if no battle is running.</summary>
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public BattleStake? battleStake;
    [JsonProperty("armada", NullValueHandling = NullValueHandling.Ignore)] public ServerArmadaBattleData? ArmadaManager { get; set; }
    /// <summary>What <see cref="WithdrawnContent"/> has set aside, or null.</summary>
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)] public SimulatorProfileContainer? withdrawn;
    /// <summary>Texts that the client stores with the player.</summary>
    [JsonProperty] public Dictionary<string, string> slots = [];

    /// <summary>Never decreases: this time tells which of two documents is newer, even after a clock that was ahead has been corrected.</summary>
    public void Modified() => modifyTime = Math.Max(modifyTime, Utils.GetCurrentTime());
    public void ResetLeagueBattle() => currentLeagueOpponent = -1;

    public void CreateLeagueData()
    {
        // Players beyond the last league stay in it.
        var league = profile.WinAllPredefinedSkirmishEnemies()
            ? SkirmishLeagueTemplateList.FirstFiltered(LeagueFilter) ?? SkirmishLeagueTemplateList.Iterator.LastOrDefault() : null;
        leagueData = league == null ? null : new ServerSkirmishLeagueData(league);
    }

    /// <summary>The highest league has no upper limit.</summary>
    public bool LeagueFilter(SkirmishLeagueTemplate league) =>
        profile.skirmishRating >= league.fromRating && (profile.skirmishRating <= league.toRating || league.toRating == 0);

    public void SavePlaceInLeague() =>
        profile.lastPlaceInLeague = leagueData == null ? 0 : 1 + leagueData.users.Count(user => user.rating > profile.skirmishRating);
}
