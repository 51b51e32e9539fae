/*
 * Gives the sailor a shield with its own health that takes damage before he does. Absorbs replaces
 * the incoming damage with the result of Apply, which drains the shield and reports its remaining
 * share to listeners. Once broken, the shield lets all damage through and counts as piercable
 * until Reset refills it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class ShieldBearer : CrewBattleAbility
{
    readonly bool piercable;
    Health health;

    public ShieldBearer(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (health, piercable) = (new(values.Float("shield_hp")), values.Bool("piercable"));
    }

    public event Action<float>? onShieldHealthUpdate;
    public bool ShieldBroken => health.Left <= 0;
    public bool Piercable => piercable || ShieldBroken;
    protected override void OnInit() => Reset();
    /// <summary>
    /// Does not raise onShieldHealthUpdate; only Apply does.
    /// </summary>
    public void Reset() => health.Set(health.Total);

    public override int Precedence => 1;

    /// <summary>
    /// The result travels back through the ref parameter, and the return value is false even when
    /// no damage is left.
    /// </summary>
    public override bool Absorbs(ref DamageInfo info)
    {
        info.damage = Apply(info);
        return false;
    }

    /// <summary>Returns the damage left for the sailor. Unstoppable damage is not reduced, but still damages the shield.</summary>
    public float Apply(DamageInfo damageInfo)
    {
        if (ShieldBroken) return damageInfo.damage;
        // The cap keeps the remainder from falling below 0. If Lose returns 30 for a hit of 50,
        // the sailor takes 20.
        var absorbed = MathF.Min(health.Lose(damageInfo.damage), damageInfo.damage);
        onShieldHealthUpdate?.Invoke(health.Left / health.Total);
        return damageInfo.unstopable ? damageInfo.damage : damageInfo.damage - absorbed;
    }

    public float GetObstacleHitMultiplier() =>
        BattleLogic.boardingStarted ? GameParameters.shieldAccuracyBoardingMultiplier : GameParameters.shieldAccuracyMultiplier;

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(health.Total)];
}
