/*
 * Compares the profile's next predefined enemy index with enemyIndex: Less with 3 holds up to
 * index 2.
 */
namespace Brinewake.Lobby.Tutorial.Explanations;

public sealed class PredefienedEnemyIndexCondition : Component, IRunCondition
{
    public int enemyIndex;
    public Compare compare;

    public bool Check() => compare.Holds(UserProfile.Instance.skirmishNextPredefinedEnemyIndex, enemyIndex);
}
