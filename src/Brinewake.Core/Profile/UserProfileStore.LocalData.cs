/*
 * Keeps a LocalData record in memory and stores it as one text in the device's preferences, under
 * a key made from the profile's name. LoadLocalData therefore needs Instance to be set. Getters
 * read only memory, while the methods that change the record write the whole of it back through
 * SaveLocalData. Besides dialogs, triggers and statistics, the record holds the handicaps that
 * CountSkirmish and CountArmada adjust after battles.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>The data stored on this device.</summary>
public sealed partial class UserProfileStore
{
    public string GetLocalDataName() => "local_data_" + Instance.name;

    /// <summary>A record that cannot be read is ignored.</summary>
    public void LoadLocalData()
    {
        // A fresh record comes first, so that missing or unreadable text leaves an empty one and
        // not the previous player's.
        localData = new LocalData();
        var stored = World.Current.Preferences.Text(GetLocalDataName());
        if (stored == "") return;
        try { localData = LocalData.Read(stored); }
        catch (JsonException fault) { World.Current.Log.Error("Local data cannot be read: " + fault.Message); }
    }

    public void SaveLocalData()
    {
        World.Current.Preferences.Set(GetLocalDataName(), localData.Write());
        World.Current.Preferences.Save();
    }

    /// <summary>For a player who starts again.</summary>
    public void ResetLocalData()
    {
        World.Current.Preferences.Delete(GetLocalDataName());
        // The record in memory is replaced as well; otherwise the next SaveLocalData would write
        // the old data back.
        localData = new LocalData();
        LocalSaveManager.Clear();
        NewEntitiesService.Clear();
        (LastMapIndex, LastRegionIndex) = (-1, -1);
        World.Current.Preferences.Save();
    }

    public bool SeenDialog(string id) => localData.viewedDialogs.Contains(id);

    public void AddSeenDialog(string id)
    {
        // The id is added once at most, but the record is saved either way.
        if (!SeenDialog(id)) localData.viewedDialogs.Add(id);
        SaveLocalData();
    }

    /// <summary>
    /// Names and values are paired by index, so values must be at least as long as names. A name
    /// already stored is overwritten, and a single save follows them all.
    /// </summary>
    public void SetTriggerParams(string[] names, string[] values)
    {
        for (var i = 0; i < names.Length; i++) localData.triggerParams[names[i]] = values[i];
        SaveLocalData();
    }

    public string? GetTriggerParam(string name) => localData.triggerParams.GetValueOrDefault(name);
    public bool HasTriggerParam(string name) => localData.triggerParams.ContainsKey(name);

    public void RemoveTriggerParam(string name)
    {
        // Writes to the preferences only if there was something to remove.
        if (localData.triggerParams.Remove(name)) SaveLocalData();
    }

    public void AddEnemyToStatistic(string enemyId)
    {
        var statistic = GetCampaignEnemyStatistic(enemyId);
        // The first meeting creates the entry, which the line below then counts as one attempt.
        if (statistic == null) localData.campaignStatistics.Add(statistic = new() { enemy = enemyId });
        statistic.attempts++;
        SaveLocalData();
    }

    public bool IsCampaignEnemyInStatitics(string enemyId) => GetCampaignEnemyStatistic(enemyId) != null;
    public LocalData.EnemyStatistic? GetCampaignEnemyStatistic(string enemyId) =>
        localData.campaignStatistics.Find(statistic => statistic.enemy == enemyId);

    public long GetRateMeCooldown() => localData.rateMeRepeatTime;

    public void UpdateRateMeCooldown()
    {
        // Stores the moment at which the cooldown ends, not its length. The parameter is in
        // minutes: a time of 1000 and a cooldown of 5 give 1300.
        localData.rateMeRepeatTime = Utils.GetCurrentTime() + GameParameters.rateMeCooldown * Utils.SECONDS_IN_MINUTE;
        SaveLocalData();
    }

    public int GetTotalFightsCount() => localData.totalFights;

    public void IncreaseTotalFightsCounter()
    {
        localData.totalFights++;
        SaveLocalData();
    }

    /// <summary>Consecutive defeats without the first, which has no effect.</summary>
    public int TooManyDefeats => Math.Max(0, localData.lostSkirmishes - 1);

    /// <summary>How many upgrade levels the next opponent in the last league lacks.</summary>
    public float Handicap => localData.handicap;

    /// <summary>
    /// A victory sets both streaks to zero and a defeat raises both by one; only lostSkirmishes is
    /// part of the saved record. The handicap is worked out afterwards because it depends on the
    /// new streak, and it changes only if LastLeagueOpponent is met at the current rating.
    /// </summary>
    public void CountSkirmish(bool isVictory)
    {
        (skirmishLostStreak, localData.lostSkirmishes) = isVictory ? (0, 0) : (skirmishLostStreak + 1, localData.lostSkirmishes + 1);
        if (LastLeagueOpponent.IsMetAt(Instance.skirmishRating))
            localData.handicap = LastLeagueOpponent.HandicapAfter(localData.handicap, localData.lostSkirmishes);
        SaveLocalData();
    }

    /// <param name="band">The band of ratings in which the fleet was found.</param>
    public float ArmadaHandicap(int band) => localData.armadaHandicaps[PlaceOf(band)];

    public void CountArmada(int enemyRating, bool isVictory)
    {
        // Predefined fleets have no rating.
        if (enemyRating == 0 || !EqualFleet.IsMetBy(Instance)) return;
        // The rating is turned into a band and the band into a place, so each place keeps a
        // handicap of its own, and the new value is derived from the one stored there.
        var place = PlaceOf(ServerConnection.ArmadaBandOf(enemyRating));
        localData.armadaHandicaps[place] = EqualFleet.HandicapAfter(localData.armadaHandicaps[place], place, isVictory);
        SaveLocalData();
    }

    /// <summary>
    /// Bands beyond the end of the array share its last place: with five handicaps, band 7 uses
    /// index 4.
    /// </summary>
    int PlaceOf(int band) => Math.Min(band, localData.armadaHandicaps.Length - 1);

    public string? GetVictoriousEnemy() => localData.lastVictoriousEnemy;
    /// <summary>
    /// Clearing stores an empty string, not null, so readers must expect both.
    /// </summary>
    public void ClearVictoriousEnemy() => SaveVictoriousEnemyTemplate("");

    public void SaveVictoriousEnemyTemplate(string enemyId)
    {
        localData.lastVictoriousEnemy = enemyId;
        SaveLocalData();
    }
}
