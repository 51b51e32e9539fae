namespace Brinewake.Battle.Weapons;

public abstract class WeaponBattleAbility(AbstractBaseAbilityTemplate template) : AbstractBattleAbility(template), IWeaponAbility
{
    protected Weapon weapon = null!;

    public WeaponAbilityType Type => AbilityKind<WeaponAbilityType>.Of(this);
    public virtual void SetWeapon(Weapon weapon) => this.weapon = weapon;

    public override void OnHull(AbstractAttack shot, GraphNode place, float hullDamage) =>
        BattleLogic.CreateHole(shot.targetShip, place, hullDamage);

    /// <summary>Called when a shot with this ability has hit an item and not destroyed it.</summary>
    public virtual void OnTarget(AbstractEquipment target) { }
}
