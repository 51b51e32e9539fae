/*
 * Adds a resistance modifier for each damage type in the template when SetCrew attaches the
 * sailor. The description covers only bullets and melee, so other types in the template work
 * without being mentioned.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class Resistant : CrewBattleAbility
{
    const string LocalizationKeyRange = "name_ability_crew_resistant_range", LocalizationKeyMelee = "name_ability_crew_resistant_melee";
    readonly Dictionary<DamageType, DataParameter> resist;

    public Resistant(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        resist = values.Keys.ToDictionary(Utils.ParseEnum<DamageType>, values.Parameter);
    }

    public override void SetCrew(Crew crew)
    {
        base.SetCrew(crew);
        foreach (var (type, mod) in resist) crew.ModifyParameter(DamageTypeHelper.ToResistParemeter(type), mod);
    }

    public override string[] GetValuesForLocalization() => [];
    /// <summary>
    /// Returns finished text, not a key. OfType drops the nulls, so a sailor with melee resistance
    /// alone gets one sentence and no stray space.
    /// </summary>
    public override string GetDescriptionLocalizationKey() =>
        string.Join(Localization.Instance.Space, new[]
        {
            Describe(DamageType.Bullet, LocalizationKeyRange),
            Describe(DamageType.Melee, LocalizationKeyMelee),
        }.OfType<string>());

    /// <summary>
    /// Null when the type is missing or its value is 0 or less.
    /// </summary>
    string? Describe(DamageType type, string key) =>
        resist.TryGetValue(type, out var mod) && mod.Get() > 0
            ? string.Format(Localization.Instance.Get(key), AbilityValues.WholePercent(mod.Get())) : null;
}
