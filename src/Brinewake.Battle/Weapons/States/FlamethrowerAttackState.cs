/*
 * Lights the flame once on entering and then keeps the gun turned to the target until attackTime
 * runs out. It uses the base state to prepare the attack but replaces its Update, so the repeat
 * counters do not drive it. Losing the crew or having no target leads to IdleState.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>Keeps the flame on one target for a while.</summary>
public class FlamethrowerAttackState(List<AbstractItemNode> targets) : AttackState(targets)
{
    public AbstractItemNode? target { get; private set; }
    protected FlamethrowerBattleModel? model;
    protected Flamethrower flamethrower = null!;
    float attackTime;

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        flamethrower = (Flamethrower)weapon;
        attackTime = flamethrower.AttackTime;
        model = weapon.Model as FlamethrowerBattleModel;
        if (targets!.Count > 0) Ignite(targets[0]);
        BattleEventManager.Subscribe(BattleEvents.BattleEnded, OnBattleEnded);
    }

    void Ignite(AbstractItemNode aim)
    {
        // A piercing flame keeps the chosen target; otherwise the nearest item on the line of fire
        // takes its place.
        target = flamethrower.UsePierceAttack ? aim : Graph.GetNearestItemOnShootLine(weaponNode, aim);
        var attack = CreateAttack(target.CurrentNode, weaponNode, 0);
        if (attack is FlamethrowerAttack flame) flame.target = target;
        BattleEventManager.SendEvent(BattleEvents.WeaponFired, attack);
    }

    protected bool CanGoOn => target != null && weapon.CalcGunnersInfo().crewCountForReload > 0;

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        if (!CanGoOn) return new IdleState();
        RotateToPosition(target!.CurrentNode.Position, deltaTime);
        attackTime -= deltaTime;
        return attackTime > 0 ? null : Finish();
    }

    protected AbstractWeaponState Finish()
    {
        // The flame is put out here, on exit and at the end of the battle, so DisableFire has to
        // bear being called more than once.
        DisableFire();
        weapon.ResetReloadTimer();
        return new ReloadState();
    }

    public override void OnExit(Weapon weapon) => DisableFire();
    void OnBattleEnded(object? result) => DisableFire();

    void DisableFire()
    {
        if (model.Exists()) model.DisableFire();
        flamethrower.ResetAllAttackFlags();
        BattleEventManager.Unsubscribe(BattleEvents.BattleEnded, OnBattleEnded);
    }
}
