using Newtonsoft.Json;

namespace Brinewake.Core.Raids;

/// <summary>Ends one battle of a raid. After a defeat, the damaged enemy waits for the next ship.</summary>
public sealed class RaidBattleEndedRequest(bool victory, BattleStatisticsData stats, ServerRaidShipData? ship, int playerShipIndex,
    ServerRaidShipData? beatenShip = null)
    : BattleCompleteRequest("ArmadaBattleEndedRequest", victory, stats)
{
    /// <summary>The ship that won.</summary>
    [JsonProperty] public ServerRaidShipData? ship = ship;
    [JsonProperty("player_ship_index")] public int playerShipIndex = playerShipIndex;
    /// <summary>The player's ship after a defeat: if he gave up in time, she can fight again.</summary>
    [JsonProperty("beaten_ship", NullValueHandling = NullValueHandling.Ignore)] public ServerRaidShipData? beatenShip = beatenShip;

    [JsonConstructor] RaidBattleEndedRequest() : this(false, new(), null, 0) { }

    protected override BaseResponse End(SimulatorProfileContainer container)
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
