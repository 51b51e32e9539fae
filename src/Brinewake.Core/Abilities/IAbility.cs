namespace Brinewake.Core.Abilities;

/// <summary>An ability created from a table row, for battles and for the screens that show an item's abilities.</summary>
public interface IAbility
{
    string TemplateId { get; }
    void ApplyLevelBonus(int level);
    void LoadIconAsync(Action<Sprite> onLoad);
    string GetDescriptionLocalizationKey();
    string GetNameLocalizationKey();
    /// <summary>Values for the placeholders {0}, {1} … of the description.</summary>
    string[] GetValuesForLocalization();
    string[] GetUpgradeValuesForLocalization(int level);
    float[] GetValues();
    float[] GetUpgradeValues();
    void ApplyUpgrades(IEnumerable<IReadOnlyDictionary<string, string>> rawUpgradesData);
    /// <summary>The parameter that upgrades change under this key.</summary>
    DataParameter? GetParameter(string paramName);
    /// <summary>For upgrade keys that are not a plain parameter.</summary>
    void SpecialParameterUpgrade(string name, string value);
}
