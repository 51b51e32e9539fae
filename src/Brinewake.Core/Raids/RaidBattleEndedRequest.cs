using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

/// <summary>The next enemy is beaten, or waits for the next ship as this one has left her.</summary>
public sealed class RaidBattleEndedRequest(bool victory, BattleStatisticsData stats, ServerRaidShipData? ship, int playerShipIndex,
    ServerRaidShipData? beatenShip = null)
    : BattleCompleteRequest("ArmadaBattleEndedRequest", victory, stats)
{
    /// <summary>The ship that has won.</summary>
    [JsonProperty] public ServerRaidShipData? ship = ship;
    [JsonProperty("player_ship_index")] public int playerShipIndex = playerShipIndex;
    /// <summary>The player's after a defeat: who gives up in time can still fight with her.</summary>
    [JsonProperty("beaten_ship", NullValueHandling = NullValueHandling.Ignore)] public ServerRaidShipData? beatenShip = beatenShip;

    [JsonConstructor] RaidBattleEndedRequest() : this(false, new(), null, 0) { }

    public override BaseResponse Execute(SimulatorProfileContainer container)
    {
        var raid = container.profile.raidData ?? throw new InvalidOperationException("There is no raid");
        var fought = raid.playerShips[playerShipIndex];
        if (victory) raid.Win(playerShipIndex, ship ?? fought);
        else raid.Lose(playerShipIndex, beatenShip, ship);
        container.profile.amuletsStorage.RemoveAllShipAmulets(fought.uniqueId!, ServerAmuletStorageType.Raid);
        ServerEventsManager.SendBattleEvent(victory, stats, ServerBattleType.ShortEvent);
        return new BattleResponse();
    }
}
