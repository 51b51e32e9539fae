/*
 * Counts the completed attacks of the gun the sailor is working, and offers reloadMultiplier at
 * one point in each cycle. OnWeaponFired lowers currentCooldown, GetReloadMultiplier reads it, and
 * Reset starts the next cycle.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Reloads the gun faster after some of its shots.</summary>
public sealed class Professional : CrewBattleAbility
{
    readonly int cooldown;
    readonly float reloadMultiplier;
    int currentCooldown;

    public Professional(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (cooldown, reloadMultiplier) = (values.Int("cooldown"), values.Float("reload_mult"));
    }

    public void Reset() => currentCooldown = cooldown;
    /// <summary>
    /// With cooldown 3 the counter runs 3, 2, 1, 3, so the multiplier holds between the second and
    /// third attack.
    /// </summary>
    public float GetReloadMultiplier() => currentCooldown == 1 ? reloadMultiplier : 1;

    protected override void OnInit()
    {
        Reset();
        Listen(BattleEvents.WeaponFired, OnWeaponFired);
    }

    void OnWeaponFired(object? data)
    {
        if (data is not AbstractAttack { owner: WeaponNode fired } || crew.currentTask is not WeaponSpecialTask { Started: true } task) return;
        // Shots from other guns, or before AttackCompleted is true, do not count.
        if (!task.SpecialNode.WeaponContains(fired) || !fired.weapon.AttackCompleted()) return;
        if (--currentCooldown < 1) Reset();
    }

    /// <summary>
    /// The last value spreads the gain over the cycle: a multiplier of 1.6 and cooldown 3 give 20%.
    /// </summary>
    public override string[] GetValuesForLocalization() =>
        [AbilityValues.Shown(cooldown), AbilityValues.Shown(reloadMultiplier), AbilityValues.WholePercent((reloadMultiplier - 1) / cooldown)];
}
