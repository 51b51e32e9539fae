using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>A running armada: the player's ships one after another against the enemy fleet.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerArmadaBattleData
{
    readonly string[] playerShips;
    readonly ServerProfileData owner;
    readonly int enemyShipsCount;
    int currentShip, enemyShipsDestroyed, playerShipsLost;

    public ServerArmadaBattleData(string[] playerShips, ServerProfileData owner, int enemyShipsCount, int enemyRating)
    {
        (this.playerShips, this.owner, this.enemyShipsCount, this.enemyRating) = (playerShips, owner, enemyShipsCount, enemyRating);
        Validate();
    }

    [JsonProperty("enemyRating")] public int enemyRating;
    [JsonProperty] public bool SequenceComplete { get; private set; }
    [JsonProperty] public bool IsPlayerWin { get; private set; }
    [JsonProperty] public string CurrentShip => playerShips[CurrentPlayerShipIndex];
    [JsonProperty] public int CurrentPlayerShipIndex => Math.Min(currentShip, playerShips.Length - 1);

    void Validate()
    {
        var openSlots = GameParameters.armadaSlots.Count(level => level <= owner.level);
        if (openSlots == 0) throw new InvalidOperationException("Игрок не мог начать последовательность боёв.");
        if (playerShips.Length > openSlots) throw new InvalidOperationException("Некорректное количество кораблей игрока.");
        if (playerShips.Distinct().Count() != playerShips.Length) throw new InvalidOperationException("Некоторые корабли используются больше одного раза.");
    }

    public void HandleBattleResult(bool isPlayerWin)
    {
        if (isPlayerWin) enemyShipsDestroyed++;
        else (playerShipsLost, currentShip) = (playerShipsLost + 1, currentShip + 1);
        IsPlayerWin = enemyShipsDestroyed >= enemyShipsCount;
        SequenceComplete = IsPlayerWin || playerShipsLost >= playerShips.Length;
    }

    public ServerReward GenerateReward()
    {
        var reward = new ServerReward();
        reward.Merge(Roll(IsPlayerWin ? GameParameters.armadaWinRewardTagFixed : GameParameters.armadaLoseRewardTagFixed));
        if (enemyShipsDestroyed == 0) return reward;
        var perFight = Roll(IsPlayerWin ? GameParameters.armadaWinRewardTagPerWonFight : GameParameters.armadaLoseRewardTagPerWonFight);
        for (var i = 0; i < enemyShipsDestroyed; i++) reward.Merge(perFight);
        return reward;
    }

    ServerReward? Roll(string tag) => string.IsNullOrEmpty(tag) ? null : RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(tag), owner);
}
