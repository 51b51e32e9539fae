/*
 * Applies one modifier to chosen units of both ships when the battle starts. Subclasses name the
 * value's key, the parameter, the units and the filter. This class gathers the units in OnInit and
 * changes them in OnBattleStarted, so a unit added in between is not reached.
 */
namespace Brinewake.Battle.Boosters;

/// <summary>Weather that affects both ships equally for the whole battle.</summary>
public abstract class AbstractWeatherAbility(AbstractBaseAbilityTemplate template, string key) : AbstractBoosterBattleAbility(template)
{
    readonly DataParameter modifier = new AbilityValues(template.value1).Parameter(key);
    AbstractEquipment[] units = [];
    BoosterAbilityView? abilityView;
    bool isActive;

    protected override AbilityHooks Hooks => AbilityHooks.BattleStarted | AbilityHooks.BattleEnded;
    protected abstract Parameter Parameter { get; }
    protected abstract IEnumerable<AbstractEquipment> UnitsOf(Ship ship);
    protected abstract bool IsAffected(AbstractEquipment unit);

    protected override void OnInit()
    {
        units = [.. UnitsOf(BattleLogic.playerShip), .. UnitsOf(BattleLogic.enemyShip)];
        // Needs SetBooster before Init; without a booster there is no view.
        if (booster != null) abilityView = GetAbilityView(booster.Template.id);
    }

    protected override void OnBattleStarted()
    {
        // A repeated start would otherwise apply the modifier twice.
        if (isActive) return;
        isActive = true;
        abilityView?.UpdateProgress(0);
        foreach (var unit in units) if (IsAffected(unit)) unit.ModifyParameter(Parameter, modifier);
    }

    protected override void OnBattleEnded()
    {
        StopListening();
        isActive = false;
    }

    public override void ApplyLevelBonus(int level) { }
    public override string[] GetValuesForLocalization() => [modifier.GetString()];

    /// <summary>
    /// Either flag is enough; a unit that is not Crew gives false.
    /// </summary>
    protected static bool CanShoot(AbstractEquipment unit) =>
        unit is Crew { template: { canShootBeforeBoarding: true } or { canShootInBoarding: true } };
}
