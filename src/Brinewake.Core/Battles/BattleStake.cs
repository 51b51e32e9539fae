using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

/// <summary>
/// What a running battle has taken from the player. It is removed when the battle ends, also by closing the game. If it is still there at the next
/// login, the game has crashed, and the player gets everything back.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BattleStake
{
    [JsonProperty("repair_times")] public Dictionary<string, long> repairTimes = [];
    [JsonProperty("trial_ships")] public List<string> trialShips = [];
    /// <summary>The amulets on each ship. An armada uses them up before its end.</summary>
    [JsonProperty("amulets")] public Dictionary<string, List<string>> amulets = [];
    [JsonProperty("booster", NullValueHandling = NullValueHandling.Ignore)] public string? booster;
    /// <summary>The fleet that an armada attacks. It has left the map.</summary>
    [JsonProperty("armada_enemy", NullValueHandling = NullValueHandling.Ignore)] public ServerArmadaEnemyBuild? armadaEnemy;

    public void Return(ServerProfileData profile)
    {
        foreach (var (id, time) in repairTimes) if (profile.GetShip(id) is { } ship) ship.repairTime = time;
        foreach (var id in trialShips) if (profile.limitedShipyard.GetSlot(id) is { } slot) slot.battlesLeft++;
        foreach (var (ship, worn) in amulets) profile.amuletsStorage.equippedAmuletsDefault[ship] = worn;
        if (booster != null)
        {
            profile.AddBooster(new(booster, 1));
            profile.activeBoosterId = booster;
        }
        if (armadaEnemy == null) return;
        // During a long pause, another one may have been added.
        if (profile.armadaAvailableFights < GameParameters.ArmadaTotalFights) profile.armadaAvailableFights++;
        profile.armada.AddEnemy(armadaEnemy);
    }
}
