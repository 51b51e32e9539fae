namespace Brinewake.Battle.Captains;

/// <summary>An ability that acts automatically during the battle. If it belongs to the captain's sailor, he also plays a cast animation.</summary>
public abstract class AbstractCaptainAbility : CrewBattleAbility
{
    const float CastTime = 1.5f, ShortestWait = 1;
    const int CastAnimation = 1;

    readonly Dictionary<string, DataParameter> parameters = [];
    protected readonly AbilityValues values;
    protected CaptainAbilityView? abilityView { get; private set; }

    protected AbstractCaptainAbility(AbstractBaseAbilityTemplate template) : base(template) => values = new(template.value1);

    /// <summary>A parameter that upgrades can change under its key.</summary>
    protected DataParameter Upgradable(string key) => parameters[key] = values.Parameter(key);

    /// <summary>Upgrades may reduce the cooldown to zero, which would trigger the ability in every step.</summary>
    protected static float WaitOf(DataParameter cooldown) => cooldown.Get() is > 0 and var seconds ? seconds : ShortestWait;

    protected virtual bool HasView => true;
    protected override void OnInit() { if (HasView) abilityView = GetAbilityView(); }
    protected void Cast() => crew?.CastAbility(CastTime, CastAnimation);

    public override void ApplyLevelBonus(int level) { }
    public override DataParameter? GetParameter(string paramName) => parameters.GetValueOrDefault(paramName);
    public override string[] GetUpgradeValuesForLocalization(int level) => [];
    public override float[] GetValues() => [];
    public override float[] GetUpgradeValues() => [];
}
