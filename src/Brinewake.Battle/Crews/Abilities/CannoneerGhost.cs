/*
 * Postpones the death of a sailor who takes a fatal hit during a started weapon task. Absorbs
 * swallows that hit, and Apply makes him invulnerable and ties him to the gun. The battle update
 * then counts down his lifetime and watches his task. Timeout, a change of task or battle end
 * leads to OnBattleEnded, which lifts the protection and strikes him down.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>A gunner killed at work keeps serving the gun for a while before he dies.</summary>
public sealed class CannoneerGhost : CrewBattleAbility
{
    readonly float lifetime;
    readonly bool ignoreMelee, ignoreRange;
    float remainingLifetime;
    bool activated;
    AbstractCrewTask? ghostTask;

    public CannoneerGhost(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (lifetime, ignoreMelee, ignoreRange) = (values.Float("lifetime"), values.Bool("ignore_melee", true), values.Bool("ignore_range", true));
    }

    protected override AbilityHooks Hooks => AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;
    protected override void OnInit() => (activated, remainingLifetime) = (false, lifetime);
    public bool CanBeApplied() => !activated && crew.currentTask is WeaponSpecialTask { Started: true };

    public override bool Absorbs(ref DamageInfo info)
    {
        if (crew.Survives(info.damage) || !CanBeApplied()) return false;
        Apply();
        return true;
    }

    /// <summary>
    /// Needs CanBeApplied to have passed, since the cast below accepts only a WeaponSpecialTask.
    /// </summary>
    public void Apply()
    {
        activated = true;
        ghostTask = crew.currentTask;
        crew.Invulnerable = true;
        crew.SetForcedTaskType(CrewTaskType.WeaponSpecial);
        Node.SetLinkedItemNode(((WeaponSpecialTask)ghostTask!).SpecialNode.GetFirstWeapon());
        (crew.IgnoreAttackers, crew.IgnoreAsTargetForMeleeAttacks, crew.IgnoreAsTargetForRangeAttacks) = (true, ignoreMelee, ignoreRange);
        crew.Model?.ShowStateIcon(ItemStateIcons.Icon.Scream);
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (!activated) return;
        remainingLifetime -= deltaTime;
        if (remainingLifetime <= 0 || crew.currentTask != ghostTask) OnBattleEnded();
    }

    protected override void OnBattleEnded()
    {
        StopListening();
        if (!activated) return;
        // Invulnerability has to go before the attack, or the blow would meet a protected sailor.
        // The activated flag stays true until afterwards, so Absorbs cannot swallow this blow too;
        // with 100 total health it does 200, without resistance.
        crew.Invulnerable = crew.IgnoreAttackers = crew.IgnoreAsTargetForMeleeAttacks = crew.IgnoreAsTargetForRangeAttacks = false;
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = 2 * crew.TotalHp,
            damageType = DamageType.Melee,
            targets = [Node],
            owner = Node,
            targetShip = OwnShip,
            ignoreResist = true,
        });
        crew.Model?.RemoveStateIcon(ItemStateIcons.Icon.Scream);
        (activated, remainingLifetime) = (false, lifetime);
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(lifetime)];
}
