namespace Brinewake.Battle.Crews.Abilities;

public sealed class ShieldBearer : CrewBattleAbility
{
    readonly float hp;
    readonly bool piercable;
    float currentHp;

    public ShieldBearer(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (hp, piercable) = (values.Float("shield_hp"), values.Bool("piercable"));
    }

    public event Action<float>? onShieldHealthUpdate;
    public bool ShieldBroken => currentHp <= 0;
    public bool Piercable => piercable || ShieldBroken;
    protected override void OnInit() => Reset();
    public void Reset() => currentHp = hp;

    public override int Precedence => 1;

    public override bool Absorbs(ref DamageInfo info)
    {
        info.damage = Apply(info);
        return false;
    }

    /// <summary>Returns the damage left for the sailor. Unstoppable damage is not reduced, but still damages the shield.</summary>
    public float Apply(DamageInfo damageInfo)
    {
        if (ShieldBroken) return damageInfo.damage;
        var absorbed = MathF.Min(currentHp, damageInfo.damage);
        currentHp -= absorbed;
        onShieldHealthUpdate?.Invoke(currentHp / hp);
        return damageInfo.unstopable ? damageInfo.damage : damageInfo.damage - absorbed;
    }

    public float GetObstacleHitMultiplier() =>
        BattleLogic.boardingStarted ? GameParameters.shieldAccuracyBoardingMultiplier : GameParameters.shieldAccuracyMultiplier;

    public override string[] GetValuesForLocalization() => [AbilityValues.Shown(hp)];
}
