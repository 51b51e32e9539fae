namespace Brinewake.Core.Abilities;

/// <summary>What a row of the ability tables makes: seen by battles and by the screens that show an item's abilities.</summary>
public interface IAbility
{
    string TemplateId { get; }
    void ApplyLevelBonus(int level);
    void LoadIconAsync(Action<Sprite> onLoad);
    string GetDescriptionLocalizationKey();
    string GetNameLocalizationKey();
    /// <summary>What the places {0}, {1} … of the description hold.</summary>
    string[] GetValuesForLocalization();
    string[] GetUpgradeValuesForLocalization(int level);
    float[] GetValues();
    float[] GetUpgradeValues();
    void ApplyUpgrades(IEnumerable<IReadOnlyDictionary<string, string>> rawUpgradesData);
    /// <summary>The parameter that an upgrade may change under this key.</summary>
    DataParameter? GetParameter(string paramName);
    /// <summary>For upgrade keys that are no plain parameter.</summary>
    void SpecialParameterUpgrade(string name, string value);
}
