/*
 * Spreads one attack over several updates. OnEnter fixes the bonuses, the number of shots and the
 * projectiles in each, then lets the subclass choose targets in SelectShotTargets. Update fires a
 * shot whenever repeatDelayTimer has run out: Shoot asks GetShotTarget for a node, CreateAttack
 * fills in the attack and Fire sends it out as events. When repeatIndex reaches repeatCount,
 * Update restarts the reload and hands over to ReloadState. A subclass that overrides OnEnter has
 * to call this one before it uses repeatCount or the bonuses.
 */
namespace Brinewake.Battle.Weapons.States;

/// <summary>
/// Fires the shots of one attack, each with one or more projectiles. For every WeaponFired event the gun's model launches a projectile, and the
/// damage is done when it lands.
/// </summary>
public abstract class AbstractAttackState : AbstractWeaponState
{
    protected float damageBonus, accuracyBonus;
    protected int repeatIndex;
    protected int repeatCount = 1;
    protected int[] cannonballsPerShot = [];
    int cannonballIndex, shotsPerVolley;
    Func<int, float>? repeatDamageMultFunc;
    float repeatDelay = 0.2f, repeatDelayTimer;

    public override void OnEnter(Weapon weapon)
    {
        base.OnEnter(weapon);
        var info = weapon.CalcGunnersInfo();
        (damageBonus, accuracyBonus) = (info.damageBonus, info.accuracyBonus - weapon.BattleLogic.OpponentOf(weaponNode.isPlayer).Dodge);
        (repeatCount, repeatDelay) = (weapon.ShotsPerReload, weapon.ShotsDelay);
        shotsPerVolley = Math.Max(1, repeatCount);
        if (weapon.GetBattleAbility<Burst>() is { } burst && burst.TryApply()) Repeat(burst.RepeatCount, burst.RepeatDamageMultCalc);
        // Burst has already been counted here, so RapidFire is tried only if a single shot is
        // still planned; a burst of 3 rules it out.
        if (repeatCount == 1) TryApplyGunnersAbilities(info.gunners);
        repeatCount = Math.Max(1, repeatCount);
        cannonballsPerShot = new int[repeatCount];
        Array.Fill(cannonballsPerShot, 1);
        if (weapon.GetBattleAbility<MultiShot>() is { } multi && multi.TryApply()) cannonballsPerShot[0] = multi.CannonballCount;
        // This has to follow the filling of cannonballsPerShot, since AttackState sizes its list
        // of targets by it.
        SelectShotTargets(weapon);
    }

    void Repeat(int times, Func<int, float> damageMult)
    {
        repeatCount *= times;
        repeatDamageMultFunc = damageMult;
    }

    /// <summary>Only the first gunner whose RapidFire applies has an effect.</summary>
    void TryApplyGunnersAbilities(List<Crew> gunners)
    {
        foreach (var gunner in gunners)
            if (gunner.GetBattleAbility<RapidFire>() is { } rapid && rapid.TryApply())
            {
                Repeat(rapid.RepeatCount, rapid.RepeatDamageMultCalc);
                return;
            }
    }

    public override AbstractWeaponState? Update(Weapon weapon, float deltaTime)
    {
        if (repeatIndex >= repeatCount)
        {
            weapon.ResetReloadTimer();
            return new ReloadState();
        }
        // The timer starts at 0, so the first shot leaves on the first update.
        repeatDelayTimer -= deltaTime;
        if (repeatDelayTimer > 0) return null;
        // The index is a field because AttackCompleted reads it while Shoot is running: in a last
        // shot of three projectiles, it turns true at index 2.
        for (cannonballIndex = 0; cannonballIndex < cannonballsPerShot[repeatIndex]; cannonballIndex++) Shoot(weaponNode, cannonballIndex);
        // Raised only after the shot, because CreateAttack and subclasses use it as the number of
        // the current one.
        repeatIndex++;
        repeatDelayTimer = repeatDelay;
        return null;
    }

    /// <summary>Already true while the last projectile is being fired.</summary>
    public bool AttackCompleted() =>
        repeatIndex >= repeatCount
        || repeatIndex + 1 == repeatCount && repeatDelayTimer <= 0 && cannonballsPerShot[repeatIndex] == cannonballIndex + 1;

    protected virtual void Shoot(WeaponNode weaponNode, int cannonballIndex) =>
        Fire(CreateAttack(GetShotTarget(cannonballIndex), weaponNode, cannonballIndex));

    protected static void Fire(AbstractAttack attack)
    {
        // Both events carry the same object, so a change made by a listener of the first is seen
        // by the model that launches the shot.
        BattleEventManager.SendEvent(BattleEvents.BeforeWeaponFired, attack);
        BattleEventManager.SendEvent(BattleEvents.WeaponFired, attack);
    }

    /// <summary>
    /// A null target stands for a miss: isMiss is set and the opponent's ship becomes the target
    /// ship.
    /// </summary>
    protected virtual CannonAttack CreateAttack(GraphNode? target, WeaponNode weaponNode, int cannonballIndex)
    {
        var weapon = weaponNode.weapon;
        var attack = DamageManager.CreateCannonAttack(weapon.template.weaponType);
        attack.weaponNode = weaponNode;
        attack.weaponShip = weapon.BaseSlot!.ship;
        attack.graph = Graph;
        attack.isMiss = target == null;
        // The multiplier goes by volley, not by shot: with 3 shots per reload and a burst of 2,
        // shots 0 to 2 ask for repeat 0 and shots 3 to 5 for repeat 1.
        attack.damageMultiplier = repeatDamageMultFunc?.Invoke(repeatIndex / shotsPerVolley) ?? 1;
        attack.damageBonus = damageBonus;
        attack.targetShip = target == null ? weapon.BattleLogic.OpponentOf(weaponNode.isPlayer) : weapon.BattleLogic.ShipAt(target);
        attack.targetNode = target;
        attack.owner = weaponNode;
        attack.damageType = weapon.template.damageType;
        attack.baseCannonballAbility = CheckBaseCannonballMods(weapon, cannonballIndex, target);
        attack.cannonballAbility = CheckCannonballMods(weapon, cannonballIndex, target);
        return attack;
    }

    protected virtual WeaponBattleAbility? CheckBaseCannonballMods(Weapon weapon, int cannonballIndex, GraphNode? target) => null;

    /// <summary>
    /// Fire wins over other abilities. Without it, the search ends at the first ability that loads,
    /// so TryLoad is not called on those after it.
    /// </summary>
    protected virtual WeaponBattleAbility? CheckCannonballMods(Weapon weapon, int cannonballIndex, GraphNode? target) =>
        CheckFire(weapon) ?? weapon.InTurn<WeaponBattleAbility>().FirstOrDefault(ability => ability.TryLoad());

    /// <summary>An ability that spares some items takes precedence.</summary>
    static FireCannonball? CheckFire(Weapon weapon)
    {
        FireCannonball? common = null;
        foreach (var ability in weapon.battleAbilities)
        {
            if (ability is not FireCannonball fire || !fire.TryApply()) continue;
            // Anything but a default ability ends the search at once; among default ones that
            // apply, the last is kept.
            if (!fire.Default) return fire;
            common = fire;
        }
        return common;
    }

    protected abstract void SelectShotTargets(Weapon weapon);
    protected abstract GraphNode? GetShotTarget(int shotIndex);
}
