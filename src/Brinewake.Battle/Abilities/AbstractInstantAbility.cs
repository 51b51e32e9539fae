namespace Brinewake.Battle.Abilities;

/// <summary>Changes a ship or an item once, and can take the change back.</summary>
public abstract class AbstractInstantAbility(AbstractBaseAbilityTemplate template) : IAbility
{
    protected readonly TargetFilter targetFilter = new(template.filter);

    public string TemplateId => template.id;
    public string IconId => template.icon;
    public virtual bool CanBeExecuted => false;
    public virtual bool CanBeAppliedTo(Ship ship) => targetFilter.CanBeAppliedTo(ship);
    public virtual bool CanBeAppliedTo(AbstractEquipment equipment) => targetFilter.CanBeAppliedTo(equipment);
    public virtual void ApplyTo(Ship ship) => throw new NotSupportedException(GetType().Name);
    public virtual void ApplyTo(AbstractEquipment equipment) => throw new NotSupportedException(GetType().Name);
    public virtual void RemoveFrom(Ship ship) => throw new NotSupportedException(GetType().Name);
    public virtual void RemoveFrom(AbstractEquipment equipment) => throw new NotSupportedException(GetType().Name);

    public string GetNameLocalizationKey() => "ability_name_" + template.name;
    public string GetDescriptionLocalizationKey() => "ability_description_" + template.description;
    public void LoadIconAsync(Action<Sprite> onLoad) => ResourcesManager.ItemsIconsFactory.GetAbilityIconAsync(IconId, onLoad);
    public abstract string[] GetValuesForLocalization();
    public virtual string[] GetUpgradeValuesForLocalization(int level) => throw new NotSupportedException(GetType().Name);
    public virtual float[] GetValues() => throw new NotSupportedException(GetType().Name);
    public virtual float[] GetUpgradeValues() => throw new NotSupportedException(GetType().Name);
    public virtual void ApplyLevelBonus(int level) => throw new NotSupportedException(GetType().Name);
    public virtual void ApplyUpgrades(IEnumerable<IReadOnlyDictionary<string, string>> rawUpgradesData) => AbilityHelper.ApplyUpgrades(this, rawUpgradesData);
    public virtual DataParameter? GetParameter(string paramName) => null;
    public virtual void SpecialParameterUpgrade(string name, string value) { }
}
