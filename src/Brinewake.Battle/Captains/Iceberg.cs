/*
 * Watches the ship's health between the start and end of battle and freezes the hull when a hit
 * carries it across the limit. Apply adds the resistance, starts the timer and shows the ice;
 * OnBattleUpdate counts down and undoes these in the step in which time runs out. A positive timer
 * is what marks the ability as active.
 */
namespace Brinewake.Battle.Captains;

/// <summary>When the hull's health falls below a limit, it freezes over and gains resistance for a while.</summary>
public sealed class Iceberg : AbstractCaptainAbility
{
    readonly DataParameter duration, hpLimitToApply;
    readonly bool isApplyOnce;
    readonly ResistMap shipResist;
    IcebergVisualLogic? vfx;
    /// <summary>
    /// Stays true after the first use, but matters only together with isApplyOnce.
    /// </summary>
    bool isApplied;
    float timer;

    public Iceberg(AbstractBaseAbilityTemplate template) : base(template)
    {
        (duration, hpLimitToApply, isApplyOnce) = (Upgradable("duration"), Upgradable("hp_limit_to_apply"), values.Bool("is_apply_once"));
        shipResist = new(values, "ship_resist_");
    }

    public bool IsActive => timer > 0;
    protected override AbilityHooks Hooks => AbilityHooks.BattleStarted | AbilityHooks.BattleUpdate | AbilityHooks.BattleEnded;

    protected override void OnInit()
    {
        base.OnInit();
        (isApplied, timer) = (false, 0);
        vfx = OwnShip.shipObject?.GetAbilityVisualLogic<IcebergVisualLogic>();
    }

    protected override void OnBattleStarted() => OwnShip.onHealthChanged += OnShipHealthChanged;

    protected override void OnBattleEnded()
    {
        OwnShip.onHealthChanged -= OnShipHealthChanged;
        StopListening();
    }

    void OnShipHealthChanged(Ship ship, float damage)
    {
        // Healing arrives as damage of zero or less and is ignored. So are hits while the ice
        // lasts, which therefore neither extend it nor move the progress view.
        if (damage <= 0 || IsActive || isApplied && isApplyOnce) return;
        var limit = hpLimitToApply.Get();
        // Maps health from full down to the limit onto 1 to 0: with a limit of 0.4, a ratio of 0.7
        // gives 0.5.
        abilityView?.UpdateProgress(Math.Clamp((ship.HpRatio - limit) / (1 - limit), 0, 1));
        // Adding the damage back gives the ratio before the hit. With a limit of 0.3 and 1000
        // total, a hit of 100 that leaves 250 goes from 0.35 to 0.25 and triggers. The next hit
        // starts below the limit and does not, unless the ship was healed above it in between.
        if (limit < (ship.CurrentHp + damage) / ship.TotalHp && ship.HpRatio <= limit) Apply();
    }

    void Apply()
    {
        (timer, isApplied) = (duration.Get(), true);
        shipResist.Each(OwnShip.ModifyParameter);
        Cast();
        vfx?.Enable();
    }

    protected override void OnBattleUpdate(float deltaTime)
    {
        if (!IsActive) return;
        timer -= deltaTime;
        // Gets past this line only in the step in which the timer crosses zero, so the resistance
        // is removed once per use.
        if (IsActive) return;
        timer = 0;
        abilityView?.UpdateProgress(1);
        shipResist.Each(OwnShip.RemoveParameterModification);
        vfx?.Disable();
    }

    public override void SpecialParameterUpgrade(string name, string value) => shipResist.TryUpgrade(name, value);
    public override string[] GetValuesForLocalization() =>
        [AbilityValues.WholePercent(1 - hpLimitToApply.Get()), hpLimitToApply.GetString(), duration.GetString(), .. shipResist.Texts];
}
