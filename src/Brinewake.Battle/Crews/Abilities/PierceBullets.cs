/*
 * Decides whether a bullet goes through a gun or shield and how much damage it keeps. The
 * constructor reads the base values and the optional steps for each level. ApplyLevelBonus and
 * SpecialParameterUpgrade then change the same chance, reduction and shield list that TryApply,
 * DamageMultiplier and the text methods read, so upgrades show up in both the rolls and the
 * descriptions.
 */
namespace Brinewake.Battle.Crews.Abilities;

/// <summary>Bullets may pass through a gun or shield and hit the sailor behind it.</summary>
public sealed class PierceBullets : CrewBattleAbility
{
    const string ParamPiercableItems = "piercable_items", ParamChance = "chance", ParamDamageReductionMult = "damageReductionMult";
    const string LocalizationKeyDamageReduction = "pierce_bullets_damage_reduction";

    readonly DataParameter chance, damageReductionMult;
    readonly DataParameter? chanceLevelUp, damageReductionMultLevelUp;
    readonly List<string> availableShields;
    readonly SortedDictionary<int, string[]> availableShieldsLevelUp = [];

    public PierceBullets(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        var steps = new AbilityValues(template.value1LevelUp, true);
        (chance, damageReductionMult) = (values.Parameter(ParamChance), values.Parameter(ParamDamageReductionMult));
        // Stays null when the template has no step for it, and ApplyLevelBonus then leaves the
        // chance alone.
        chanceLevelUp = steps.Has(ParamChance) ? steps.Parameter(ParamChance) : null;
        damageReductionMultLevelUp = steps.Has(ParamDamageReductionMult) ? steps.Parameter(ParamDamageReductionMult) : null;
        availableShields = [.. template.value2.Split(',')];
        // An entry such as "3:idA/idB" means that level 3 adds idA and idB. A second entry for the
        // same level replaces the first, and empty text gives no entries.
        foreach (var entry in template.value2LevelUp.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = entry.Split(':');
            availableShieldsLevelUp[(int)Utils.ParseFloat(parts[0])] = parts[1].Split('/');
        }
    }

    /// <summary>
    /// A reduction of 2 halves the damage, and 1 leaves it unchanged.
    /// </summary>
    public float DamageMultiplier => 1 / damageReductionMult.Get();
    public string ChanceString => chance.GetString();
    public string NextChanceString => chanceLevelUp?.GetString() ?? "";
    public string DamageReductionMultString => damageReductionMult.GetString();

    /// <summary>
    /// A gun needs only the roll, while a shield must also be on the list, which is checked before
    /// luck is tried. Other item types are never pierced.
    /// </summary>
    public bool TryApply(AbstractItemNode itemNode) => itemNode.Item.Data.Type switch
    {
        ItemType.Weapon => Luck.Strikes(chance.Get()),
        ItemType.ArmorDirect => availableShields.Contains(itemNode.Item.TemplateId) && Luck.Strikes(chance.Get()),
        _ => false,
    };

    /// <summary>
    /// Level 1 is the base and changes nothing. At level 3 the steps are passed with a count of 2,
    /// and the shields listed for levels up to 3 are all added. It changes the ability in place, so
    /// a second call would add the shields again.
    /// </summary>
    public override void ApplyLevelBonus(int level)
    {
        if (level < 2) return;
        if (chanceLevelUp != null) chance.LevelUp(chanceLevelUp, level - 1);
        if (damageReductionMultLevelUp != null) damageReductionMult.LevelUp(damageReductionMultLevelUp, level - 1);
        foreach (var (from, shields) in availableShieldsLevelUp) if (from <= level) availableShields.AddRange(shields);
    }

    public override DataParameter? GetParameter(string paramName) => paramName switch
    {
        ParamChance => chance,
        ParamDamageReductionMult => damageReductionMult,
        _ => null,
    };

    /// <summary>
    /// Takes a comma-separated list of ids and adds it to the present ones; other names are
    /// ignored.
    /// </summary>
    public override void SpecialParameterUpgrade(string name, string value)
    {
        if (name == ParamPiercableItems) availableShields.AddRange(value.Split(','));
    }

    public override string[] GetValuesForLocalization() => [];

    /// <summary>
    /// Returns finished text, not a key. The reduction sentence is added only above 1, because at 1
    /// the bullet loses no damage.
    /// </summary>
    public override string GetDescriptionLocalizationKey()
    {
        var texts = Localization.Instance;
        var text = string.Format(texts.Get(base.GetDescriptionLocalizationKey()), ChanceString);
        return damageReductionMult.Get() > 1
            ? text + texts.Space + string.Format(texts.Get(LocalizationKeyDamageReduction), DamageReductionMultString) : text;
    }

    /// <summary>
    /// Splitting an empty value2 leaves one empty id in the list, which is skipped here because it
    /// names no shield.
    /// </summary>
    public string AvailableShieldsToNames() => string.Join(", ", availableShields.Where(id => id.Length > 0).Select(ShieldName));

    /// <summary>
    /// Looks for an exact level: with entries for 2 and 4, level 3 gives empty text.
    /// </summary>
    public string NextAvailableShieldsToNames(int level) =>
        availableShieldsLevelUp.TryGetValue(level, out var shields) ? string.Join(", ", shields.Select(id => "+ " + ShieldName(id))) : "";

    static string ShieldName(string id) => Localization.Instance.Get(UtilityEquipmentTemplateList.Get(id).GetLocalizationNameKey());
}
