/*
 * Compares the profile's next predefined enemy index with reachedEnemyIndex, in that order: More
 * with 3 holds from index 4.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class SkirmishProgressRunCondition : Component, IRunCondition
{
    public int reachedEnemyIndex;
    public Compare compare;

    public bool Check() => compare.Holds(UserProfile.Instance.skirmishNextPredefinedEnemyIndex, reachedEnemyIndex);
}
