/*
 * Holds when the current battle type is Skirmish and a booster is enabled.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class LastBattleWithBoosterCondition : Component, IRunCondition
{
    public bool Check() => UserProfile.currentBattleType == BattleType.Skirmish && UserProfile.enabledBooster.Length > 0;
}
