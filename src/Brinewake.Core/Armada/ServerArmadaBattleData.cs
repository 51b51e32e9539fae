/*
 * Counts the won and lost battles of one armada and turns them into a reward. The constructor
 * checks the player's ships against his level; HandleBattleResult then raises one of two counters
 * after each battle, and the properties derive the current ship and the end of the armada from
 * them. End belongs after the last battle and should run once, as it also changes the owner's win
 * counter.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

/// <summary>
/// A running armada: the player's ships, one after another, against the enemy fleet. Stored with the profile, so that closing the game does not lose
/// the reward for the ships he sank.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ServerArmadaBattleData
{
    [JsonProperty("ships")] readonly string[] playerShips = [];
    [JsonProperty("enemyShips")] readonly int enemyShipsCount;
    [JsonProperty("lost")] int playerShipsLost;
    [JsonProperty("sunk")] public int EnemyShipsDestroyed { get; private set; }
    [JsonProperty("enemyRating")] public int enemyRating;

    /// <summary>
    /// Used when a stored armada is read; the ships are not checked again against the owner's
    /// level.
    /// </summary>
    [JsonConstructor] ServerArmadaBattleData() { }

    public ServerArmadaBattleData(string[] playerShips, ServerProfileData owner, int enemyShipsCount, int enemyRating)
    {
        (this.playerShips, this.enemyShipsCount, this.enemyRating) = (playerShips, enemyShipsCount, enemyRating);
        Validate(owner);
    }

    public bool IsPlayerWin => EnemyShipsDestroyed >= enemyShipsCount;
    /// <summary>
    /// Over as soon as one side has no ships left: with 3 own ships against 5, after 3 losses or 5
    /// wins.
    /// </summary>
    public bool SequenceComplete => IsPlayerWin || playerShipsLost >= playerShips.Length;
    public string CurrentShip => playerShips[CurrentPlayerShipIndex];
    /// <summary>
    /// A ship fights on until it loses, so the number of losses is the index of the current one.
    /// The cap keeps CurrentShip valid after the final loss: with 3 ships and 3 losses the index
    /// stays 2.
    /// </summary>
    public int CurrentPlayerShipIndex => Math.Min(playerShipsLost, playerShips.Length - 1);

    /// <summary>
    /// Each entry of armadaSlots is the level from which one more ship may sail. Throws if no slot
    /// is open, if there are more ships than open slots or if a ship is listed twice.
    /// </summary>
    void Validate(ServerProfileData owner)
    {
        var openSlots = GameParameters.armadaSlots.Count(level => level <= owner.level);
        if (openSlots == 0) throw new InvalidOperationException("Игрок не мог начать последовательность боёв.");
        if (playerShips.Length > openSlots) throw new InvalidOperationException("Некорректное количество кораблей игрока.");
        if (playerShips.Distinct().Count() != playerShips.Length)
            throw new InvalidOperationException("Некоторые корабли используются больше одного раза.");
    }

    public void HandleBattleResult(bool isPlayerWin)
    {
        if (isPlayerWin) EnemyShipsDestroyed++;
        else playerShipsLost++;
    }

    /// <summary>The reward for the whole armada. The rating depends on the last battle only.</summary>
    public ServerReward End(ServerProfileData owner, bool isLastFightWon)
    {
        var (armada, reward) = (owner.armada, GenerateReward(owner));
        // Must come before the rating: a win is rated by the streak that already includes it. A
        // loss resets the streak and is rated by the current rating.
        armada.UpdateWinCounter(isLastFightWon);
        reward.armadaRating += isLastFightWon ? SkirmishRating.Gained(0, 0, armada.winCounter) : SkirmishRating.Lost(armada.rating, 0);
        return reward;
    }

    /// <summary>
    /// A fixed part, due even if no ship was sunk, and a part for each sunk ship. Winning or losing
    /// the whole armada decides which tags are used.
    /// </summary>
    ServerReward GenerateReward(ServerProfileData owner)
    {
        var reward = new ServerReward();
        reward.Merge(Roll(IsPlayerWin ? GameParameters.armadaWinRewardTagFixed : GameParameters.armadaLoseRewardTagFixed, owner));
        if (EnemyShipsDestroyed == 0) return reward;
        // Rolled once and merged for each sunk ship, so 3 sunk ships give the same roll three
        // times.
        var perFight = Roll(IsPlayerWin ? GameParameters.armadaWinRewardTagPerWonFight : GameParameters.armadaLoseRewardTagPerWonFight, owner);
        for (var i = 0; i < EnemyShipsDestroyed; i++) reward.Merge(perFight);
        return reward;
    }

    /// <summary>
    /// An empty tag stands for no reward and gives null.
    /// </summary>
    static ServerReward? Roll(string tag, ServerProfileData owner) =>
        string.IsNullOrEmpty(tag) ? null : RewardSimulator.GenerateReward(RewardTemplateList.GetByTag(tag), owner);
}
