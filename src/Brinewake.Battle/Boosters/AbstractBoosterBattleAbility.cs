/*
 * Keeps the booster behind an ability; BattleBooster sets it before calling Init.
 */
namespace Brinewake.Battle.Boosters;

public abstract class AbstractBoosterBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template)
{
    protected BattleBooster? booster;
    public void SetBooster(BattleBooster booster) => this.booster = booster;
}
