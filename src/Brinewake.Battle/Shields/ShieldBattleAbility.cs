/*
 * Base for battle abilities bound to one shield, which SetShield must supply before a subclass
 * uses it.
 */
namespace Brinewake.Battle.Shields;

public abstract class ShieldBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template)
{
    protected Shield shield = null!;

    public ShieldAbilityType Type => AbilityKind<ShieldAbilityType>.Of(this);
    public void SetShield(Shield shield) => this.shield = shield;
}
