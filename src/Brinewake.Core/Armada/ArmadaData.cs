/*
 * Keeps the client's armada rating and its opponents, who are found by the internalSkirmishId of
 * their profile.
 */
namespace Brinewake.Core.Armada;

public sealed class ArmadaData
{
    public int rating, maxReachedRating;
    public List<ArmadaClientEnemyBuild> armadaClientEnemyBuilds = [];
    public long findEnemyStartTime;
    public bool hasLeftReward;

    /// <summary>
    /// The rating stops at 0, so 10 with -25 gives 0. The maximum is never lowered by a loss.
    /// </summary>
    public void ModifyRating(int value)
    {
        rating = Math.Max(0, rating + value);
        maxReachedRating = Math.Max(maxReachedRating, rating);
    }

    public void AddEnemy(ArmadaClientEnemyBuild build) => armadaClientEnemyBuilds.Add(build);

    /// <summary>
    /// An unknown id is ignored here, whereas GetEnemy throws for it.
    /// </summary>
    public void RemoveEnemy(string id)
    {
        if (Find(id) is { } build) armadaClientEnemyBuilds.Remove(build);
    }

    public ProfileData GetEnemy(string enemyId) => Find(enemyId)?.profile ?? throw new InvalidOperationException("No armada enemy " + enemyId);

    ArmadaClientEnemyBuild? Find(string id) => armadaClientEnemyBuilds.Find(build => build.profile?.internalSkirmishId == id);
}
