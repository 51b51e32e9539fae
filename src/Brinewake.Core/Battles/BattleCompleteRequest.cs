/*
 * Execute lets the subclass settle the battle in End and then drops the stake, after which nothing
 * can be given back at the next login. The helpers for subclasses find the player's ships in the
 * logs of the statistics, not through the active ship, so they cover a battle with several ships.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Battles;

/// <summary>Ends a battle and reports who won, with its statistics.</summary>
public abstract class BattleCompleteRequest(string id, bool victory, BattleStatisticsData stats) : ProfileRequest(id)
{
    [JsonProperty] public bool victory = victory;
    [JsonProperty] public BattleStatisticsData stats = stats;

    public override bool ShouldSaveTutorialProgress() => true;

    public sealed override BaseResponse Execute(SimulatorProfileContainer container)
    {
        // End runs while the stake still exists, so a subclass can read it. If End throws, the
        // stake is kept.
        var answer = End(container);
        // An armada goes on with the next ship.
        if (container is not { currentBattleType: BattleType.Armada, ArmadaManager.SequenceComplete: false }) container.battleStake = null;
        return answer;
    }

    protected abstract BaseResponse End(SimulatorProfileContainer container);

    protected static IEnumerable<string> GetPlayerShips(BattleStatisticsData stats) =>
        stats.shipLogs.Where(log => !log.isEnemy).Select(log => log.id);

    protected void RestoreShips(ServerProfileData profile, BattleResponse answer)
    {
        foreach (var shipId in GetPlayerShips(stats))
        {
            // A ship that the profile no longer has is skipped here, but the answer still lists it
            // as undamaged.
            if (profile.GetShip(shipId) is { } ship) ship.repairTime = 0;
            (answer.damagedShips ??= [])[shipId] = 0;
        }
    }

    /// <summary>The battle has used up the amulets.</summary>
    protected void RemoveAllAmulets(ServerProfileData profile, ServerAmuletStorageType storage)
    {
        foreach (var shipId in GetPlayerShips(stats)) profile.amuletsStorage.RemoveAllShipAmulets(shipId, storage);
    }
}
