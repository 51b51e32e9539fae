namespace Brinewake.Battle.Weapons;

public abstract class WeaponBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), IWeaponAbility
{
    protected Weapon weapon = null!;

    public WeaponAbilityType Type => AbilityKind<WeaponAbilityType>.Of(this);
    public virtual void SetWeapon(Weapon weapon) => this.weapon = weapon;
}
