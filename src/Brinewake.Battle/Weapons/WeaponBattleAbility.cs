namespace Brinewake.Battle.Weapons;

public abstract class WeaponBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), IWeaponAbility
{
    protected Weapon weapon = null!;

    public abstract WeaponAbilityType Type { get; }
    public virtual void SetWeapon(Weapon weapon) => this.weapon = weapon;
}
