/*
 * Reads the id of the target ability and its upgrades from the template once, then passes them on
 * to that ability whenever it is applied to equipment. Equipment without the target stays
 * unchanged.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Upgrades another ability of the same item.</summary>
public sealed class AbilityUpgradeAbility : AbstractInstantAbility
{
    readonly string targetAbilityTemplateId;
    readonly Dictionary<string, string> upgrades = [];

    public AbilityUpgradeAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        targetAbilityTemplateId = values.Text("target_ability_id");
        foreach (var entry in values.List("upgrades"))
        {
            var parts = entry.Split('/');
            // "a/b/5" becomes "a:b" with the value 5, and "a/5" becomes "a" with 5. Entries of any
            // other length are skipped, and a repeated name throws.
            if (parts.Length == 3) upgrades.Add(parts[0] + ":" + parts[1], parts[2]);
            else if (parts.Length == 2) upgrades.Add(parts[0], parts[1]);
        }
    }

    public override bool CanBeAppliedTo(AbstractEquipment equipment) => true;
    public override bool CanBeAppliedTo(Ship ship) => false;
    public override void ApplyTo(AbstractEquipment equipment) => equipment.GetAbility(targetAbilityTemplateId)?.ApplyUpgrades([upgrades]);
    public override string[] GetValuesForLocalization() => [.. upgrades.Values];
}
