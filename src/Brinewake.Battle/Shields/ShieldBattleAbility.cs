namespace Brinewake.Battle.Shields;

public abstract class ShieldBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template)
{
    protected Shield shield = null!;

    public abstract ShieldAbilityType Type { get; }
    public void SetShield(Shield shield) => this.shield = shield;
}
