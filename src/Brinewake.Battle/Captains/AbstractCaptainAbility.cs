namespace Brinewake.Battle.Captains;

/// <summary>Acts by itself all battle long. On the captain's own sailor it also makes the captain cast; on the ship nobody does.</summary>
public abstract class AbstractCaptainAbility : CrewBattleAbility
{
    const float CastTime = 1.5f, ShortestWait = 1;
    const int CastAnimation = 1;

    readonly Dictionary<string, DataParameter> parameters = [];
    protected readonly AbilityValues values;
    protected CaptainAbilityView? abilityView { get; private set; }

    protected AbstractCaptainAbility(AbstractBaseAbilityTemplate template) : base(template) => values = new(template.value1);

    /// <summary>A number that upgrades may change under its key.</summary>
    protected DataParameter Upgradable(string key) => parameters[key] = values.Parameter(key);

    /// <summary>Upgrades may bring the time down to nothing; the captain still does not act in every step.</summary>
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
