/*
 * Keeps the armada progress that is saved with the player: rating, streak of wins, the opponents
 * on the map and the start of the search for the next one. Opponents are found by the uid of their
 * fleet and each holds a slot. ToClientData builds what the client sees, which learns only that a
 * left reward exists, not what is in it.
 */
using Newtonsoft.Json;

namespace Brinewake.Core.Armada;

public sealed class ServerArmadaData
{
    public const int MAX_RANDOM_SLOTS = 5;

    [JsonProperty("rating")] public int rating;
    [JsonProperty("max_reached_rating")] public int maxReachedRating;
    [JsonProperty("win_counter")] public int winCounter;
    [JsonProperty("enemies")] public List<ServerArmadaEnemyBuild> enemies = [];
    [JsonProperty("find_enemy_start_time")] public long findEnemyStartTime;
    /// <summary>Reward of an armada that was cut off when the game was closed.</summary>
    [JsonProperty("left_reward", NullValueHandling = NullValueHandling.Ignore)] public ServerReward? leftReward;

    public void ModifyRating(int value)
    {
        // The rating stops at zero: 10 with a change of -25 gives 0. The highest rating below
        // never falls.
        rating = Math.Max(0, rating + value);
        maxReachedRating = Math.Max(maxReachedRating, rating);
    }

    public void UpdateWinCounter(bool isVictory) =>
        winCounter = isVictory ? Math.Min(winCounter + 1, GameParameters.skirmishRatingRewardMaxWinCounter) : 0;

    public void AddEnemy(ServerArmadaEnemyBuild build)
    {
        enemies.Add(build);
        CheckSearch();
    }

    /// <summary>Nobody is searched for while the map is full.</summary>
    public void CheckSearch()
    {
        // Zero means that no search is running.
        if (enemies.Count >= GameParameters.ArmadaTotalFights) findEnemyStartTime = 0;
    }

    public ServerArmadaEnemyBuild? GetEnemy(string id) => enemies.Find(build => build.data?.uid == id);

    public void RemoveEnemy(string id)
    {
        if (GetEnemy(id) is { } build) enemies.Remove(build);
    }

    /// <summary>
    /// Picks at random among the slots that no opponent holds: with 0 and 3 taken, one of 1, 2 and
    /// 4.
    /// </summary>
    public int GetRandomAvailableSlot() =>
        Utils.Random(Enumerable.Range(0, MAX_RANDOM_SLOTS).Where(slot => enemies.TrueForAll(build => build.slotIndex != slot)).ToList());

    public ArmadaData ToClientData() => new()
    {
        rating = rating,
        maxReachedRating = maxReachedRating,
        findEnemyStartTime = findEnemyStartTime,
        hasLeftReward = leftReward != null,
        armadaClientEnemyBuilds = enemies.ConvertAll(build => build.ToClienData()),
    };
}
