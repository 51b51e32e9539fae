/*
 * Supplies defaults that subclasses override as needed. An upgrade goes from ApplyUpgrades to
 * AbilityHelper, which asks GetParameter for each name and raises what it returns, or calls
 * SpecialParameterUpgrade if that is null.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Common base of abilities: texts, icon and upgradable parameters from the table row.</summary>
public abstract class AbstractAbility(AbstractBaseAbilityTemplate template) : IAbility
{
    protected readonly AbstractBaseAbilityTemplate template = template;

    public string TemplateId => template.id;
    public virtual string GetNameLocalizationKey() => "ability_name_" + template.name;
    public virtual string GetDescriptionLocalizationKey() => "ability_description_" + template.description;
    public virtual void LoadIconAsync(Action<Sprite> onLoad) =>
        ResourcesManager.ItemsIconsFactory.GetAbilityIconAsync(template.icon, onLoad);
    public virtual string[] GetValuesForLocalization() => [];
    /// <summary>
    /// This and the other throwing members have no sensible default. A subclass must override those
    /// it is asked for, and the exception names the concrete class.
    /// </summary>
    public virtual string[] GetUpgradeValuesForLocalization(int level) => throw new NotSupportedException(GetType().Name);
    public virtual float[] GetValues() => throw new NotSupportedException(GetType().Name);
    public virtual float[] GetUpgradeValues() => throw new NotSupportedException(GetType().Name);

    public virtual void ApplyLevelBonus(int level) => throw new NotSupportedException(GetType().Name);
    public virtual void ApplyUpgrades(IEnumerable<IReadOnlyDictionary<string, string>> rawUpgradesData) =>
        AbilityHelper.ApplyUpgrades(this, rawUpgradesData);
    /// <summary>
    /// Null sends the upgrade on to SpecialParameterUpgrade, which does nothing by default, so a
    /// name that a subclass handles in neither method is ignored without an error.
    /// </summary>
    public virtual DataParameter? GetParameter(string paramName) => null;
    public virtual void SpecialParameterUpgrade(string name, string value) { }
}
