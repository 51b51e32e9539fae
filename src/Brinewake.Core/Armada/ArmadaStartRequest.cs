/*
 * Checks the opponent and the remaining fights, then creates the ServerArmadaBattleData that each
 * ArmadaBattleEndedRequest works on. Only after that does it spend a fight and take the opponent
 * off the map, so these refusals cost the player nothing. The answer carries the two time stamps
 * that may have changed on the way.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>Sends a fleet against one of the opponents on the armada map.</summary>
public sealed class ArmadaStartRequest(IEnumerable<string> ships, int enemyShipsCount, string enemyId)
    : BaseStartBattleRequest("ArmadaBattleStartRequest")
{
    /// <summary>In fighting order.</summary>
    [JsonProperty] public string[] ships = [.. ships];
    [JsonProperty("enemy_ships_count")] public int enemyShipsCount = enemyShipsCount;
    [JsonProperty("enemy_id")] public string enemyId = enemyId;

    [JsonConstructor] ArmadaStartRequest() : this([], 0, "") { }

    protected override BaseResponse Start(SimulatorProfileContainer container)
    {
        var (profile, answer) = (container.profile, new ArmadaStartResponse());
        if (profile.armada.GetEnemy(enemyId) is not { } enemy) return Refuse("Armada start battle: there is no enemy with id: " + enemyId);
        if (profile.armadaAvailableFights <= 0) return Refuse("Armada start battle: no fights left");
        // If the constructor throws, the assignment does not happen and the container keeps its
        // earlier ArmadaManager.
        try { container.ArmadaManager = new ServerArmadaBattleData(ships, profile, enemyShipsCount, enemy.data!.rating); }
        catch (InvalidOperationException fault) { return Refuse(fault.Message); }
        container.currentBattleType = BattleType.Armada;
        ValidateTrialBattle(container, ships, answer);
        // Compares the count before lowering it. With a total of 3, going from 3 to 2 starts the
        // clock, while going from 2 to 1 leaves the running clock alone.
        if (profile.armadaAvailableFights-- >= GameParameters.ArmadaTotalFights) profile.armadaAvailableFightsAddedLastTime = Utils.GetCurrentTime();
        answer.availableFightsAddedLastTime = profile.armadaAvailableFightsAddedLastTime;
        // Stored with the stake because the opponent leaves the profile's list in the next step.
        container.battleStake!.armadaEnemy = enemy;
        profile.armada.RemoveEnemy(enemyId);
        // A search that is already running keeps its start time.
        if (profile.armada.findEnemyStartTime == 0) profile.armada.findEnemyStartTime = Utils.GetCurrentTime();
        answer.findEnemyStartTime = profile.armada.findEnemyStartTime;
        return answer;
    }
}
