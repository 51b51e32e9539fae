/*
 * Adds the same resistance modifier to the sailor for each damage type found among the weapon
 * templates. SetCrew activates it, and the sailor's destruction or the end of battle removes it
 * through OnBattleEnded. The active flag keeps adding and removing in pairs, so repeated calls
 * change nothing.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Gives resistance to all damage types of guns.</summary>
public sealed class InArmor(AbstractBaseAbilityTemplate template) : CrewBattleAbility(template)
{
    readonly DataParameter resistMod = new(template.value1);
    /// <summary>
    /// Several weapons can share a damage type; without Distinct the modifier would be added once
    /// for each of them.
    /// </summary>
    readonly DamageType[] resistTypes = [.. WeaponTemplateList.Iterator.Select(weapon => weapon.damageType).Distinct()];
    bool active;

    protected override AbilityHooks Hooks => AbilityHooks.BattleEnded;
    protected override bool WatchesHealth => true;

    public override void SetCrew(Crew crew)
    {
        // The base call comes first because Activate works on the inherited crew.
        base.SetCrew(crew);
        Activate();
    }

    public void Activate()
    {
        if (active) return;
        active = true;
        foreach (var type in resistTypes) crew.ModifyParameter(DamageTypeHelper.ToResistParemeter(type), resistMod);
    }

    public void Deactivate()
    {
        if (!active) return;
        active = false;
        foreach (var type in resistTypes) crew.RemoveParameterModification(DamageTypeHelper.ToResistParemeter(type), resistMod);
    }

    protected override void OnHealthChanged(DamageInfo damageInfo) { if (crew.IsDestroyed) OnBattleEnded(); }

    protected override void OnBattleEnded()
    {
        Deactivate();
        StopWatchingHealth();
        StopListening();
    }

    public override string[] GetValuesForLocalization() => [AbilityValues.WholePercent(resistMod.Get())];
}
