/*
 * Keeps the LocalData record in memory and stores it as text in the preferences, under a key that
 * contains the player's name. Instance therefore has to be set before anything is loaded or saved.
 * Questions are answered from memory, while each change writes the whole record back at once.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Profile;

/// <summary>The record that stays on this device.</summary>
public static partial class UserProfile
{
    public static string GetLocalDataName() => "local_data_" + Instance.name;

    /// <summary>A record that cannot be read counts as none.</summary>
    public static void LoadLocalData()
    {
        // Set first, so that missing or unreadable text leaves an empty record and not that of the
        // player before.
        localData = new LocalData();
        var stored = World.Current.Preferences.Text(GetLocalDataName());
        if (stored == "") return;
        try { localData = LocalData.Read(stored); }
        catch (JsonException fault) { World.Current.Log.Error("Local data cannot be read: " + fault.Message); }
    }

    public static void SaveLocalData()
    {
        World.Current.Preferences.Set(GetLocalDataName(), localData.Write());
        World.Current.Preferences.Save();
    }

    /// <summary>For a player who starts anew.</summary>
    public static void ResetLocalData()
    {
        // Nothing is written in its place; the next change to the record creates the key again.
        World.Current.Preferences.Delete(GetLocalDataName());
        localData = new LocalData();
        LocalSaveManager.Clear();
        NewEntitiesService.Clear();
        (LastMapIndex, LastRegionIndex) = (-1, -1);
        World.Current.Preferences.Save();
    }

    public static bool SeenDialog(string id) => localData.viewedDialogs.Contains(id);

    public static void AddSeenDialog(string id)
    {
        if (!SeenDialog(id)) localData.viewedDialogs.Add(id);
        SaveLocalData();
    }

    public static void SetTriggerParams(string[] names, string[] values)
    {
        // The arrays belong together by index. If values is shorter, this throws before saving,
        // with the earlier pairs already changed in memory.
        for (var i = 0; i < names.Length; i++) localData.triggerParams[names[i]] = values[i];
        SaveLocalData();
    }

    public static string? GetTriggerParam(string name) => localData.triggerParams.GetValueOrDefault(name);
    public static bool HasTriggerParam(string name) => localData.triggerParams.ContainsKey(name);

    public static void RemoveTriggerParam(string name)
    {
        // Writes only if there was something to remove.
        if (localData.triggerParams.Remove(name)) SaveLocalData();
    }

    public static void AddEnemyToStatistic(string enemyId)
    {
        var statistic = GetCampaignEnemyStatistic(enemyId);
        // The entry is added and counted in the same call, so an enemy in the statistics has been
        // attempted.
        if (statistic == null) localData.campaignStatistics.Add(statistic = new() { enemy = enemyId });
        statistic.attempts++;
        SaveLocalData();
    }

    public static bool IsCampaignEnemyInStatitics(string enemyId) => GetCampaignEnemyStatistic(enemyId) != null;
    public static LocalData.EnemyStatistic? GetCampaignEnemyStatistic(string enemyId) => localData.campaignStatistics.Find(statistic => statistic.enemy == enemyId);

    public static long GetRateMeCooldown() => localData.rateMeRepeatTime;

    public static void UpdateRateMeCooldown()
    {
        // Stores the end of the wait, not its length: a cooldown of 30 minutes is saved as now
        // plus 1800 seconds.
        localData.rateMeRepeatTime = Utils.GetCurrentTime() + GameParameters.rateMeCooldown * Utils.SECONDS_IN_MINUTE;
        SaveLocalData();
    }

    public static int GetTotalFightsCount() => localData.totalFights;

    public static void IncreaseTotalFightsCounter()
    {
        localData.totalFights++;
        SaveLocalData();
    }

    public static string? GetVictoriousEnemy() => localData.lastVictoriousEnemy;
    /// <summary>
    /// Stores an empty string, so after clearing GetVictoriousEnemy gives "" and not null.
    /// </summary>
    public static void ClearVictoriousEnemy() => SaveVictoriousEnemyTemplate("");

    public static void SaveVictoriousEnemyTemplate(string enemyId)
    {
        localData.lastVictoriousEnemy = enemyId;
        SaveLocalData();
    }
}
