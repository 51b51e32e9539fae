/*
 * Compares a ship as it is now with its next level. Setup stores the ship, on which the other
 * methods rely, finds the next upgrade, and fills in the present values, the gains beside them,
 * the fragments and the ability. At the last level there is no next upgrade, and the gains stay
 * empty.
 */
namespace Brinewake.Lobby.Fleet.Catalogue;

/// <summary>What a ship can do, and what its next level would add.</summary>
public sealed class ShipInfo : Component
{
    const string NoAbility = "ship_no_ability_no_name";

    Ship ship = null!;

    public required LocalizationKey shipName, shipDescription;
    public required Text shipLevel, slotsValue, healthValue, weightValue, gearSlotsValue, healthUpdateValue, weightUpdateValue, gearSlotsUpdateValue;
    public required FixedShipGrid grid;
    public required Bar fragmentsSlider;
    public required Text fragmentsProgress;
    public required Text abilityName, abilityHintDescription;
    public required Image abilityImage;

    ShipTemplate Template => ship.Data.template;

    public void Setup(Ship ship)
    {
        // Has to come first, because Template reads the ship from this field.
        this.ship = ship;
        var level = UserProfile.Instance.GetShipUpgradeData(Template.id).level;
        // Null from here on means fully upgraded.
        var next = Template.FullyUpgraded(level) ? null : ShipUpgradeList.Get(Template.id, level + 1);
        shipName.SetTextId(Template.GetLocalizationNameKey());
        shipDescription.SetTextId(Template.GetLocalizationDescriptionKey());
        grid.Init(Template, showUpgradeSlots: true);
        shipLevel.Show("label_level_full_param", $"{level}/{Template.MaximumUpgradeLevel}");
        slotsValue.Value = ship.GetActiveSlotCount().FormatNumber();
        healthValue.Value = ship.TotalHp.FormatNumber(1);
        weightValue.Value = ship.MaxWeight.FormatNumber();
        var gear = ShipUpgradeList.GetMaxGearPoints(Template.id, level);
        gearSlotsValue.Value = gear.FormatNumber();
        healthUpdateValue.Value = Gain(next, Parameter.Health);
        weightUpdateValue.Value = Gain(next, Parameter.Weight);
        // Gear points are looked up as a total for a level, so the gain is the difference of two
        // totals.
        gearSlotsUpdateValue.Value = next == null ? "" : Plus(ShipUpgradeList.GetMaxGearPoints(Template.id, level + 1) - gear);
        // No next upgrade counts as 0 fragments needed, which ShowFragments draws as a full bar
        // without numbers.
        ShowFragments(next?.fragmentPrice ?? 0);
        ShowAbility();
    }

    string Gain(ShipUpgradeTemplate? next, Parameter parameter)
    {
        // Empty both at the last level and when the next one leaves this parameter alone.
        if (next?.GetParameterUpgrade(parameter) is not { } change) return "";
        var current = ship.GetDynamicParameter(parameter);
        // A percentage is turned into the amount it adds: a share of 0.1 on a current 200 shows as
        // +20. If the parameter is itself used as a percentage, or the change is a plain number,
        // the change's own value is shown.
        return Plus(change.IsValuePercent && !current.IsUsedAsPercent ? change.Get() * current.Get() : change.value);
    }

    static string Plus(float gain) => gain == 0 ? "" : "+" + gain.FormatNumber(1);

    void ShowFragments(int needed)
    {
        var held = UserProfile.Instance.itemFragments.GetCount(Template.id);
        fragmentsProgress.Value = needed > 0 ? $"{held} / {needed}" : "";
        // 15 held of 60 needed gives 0.25. The cast keeps the division from dropping the fraction,
        // and the test guards against dividing by zero.
        fragmentsSlider.Value = needed > 0 ? (float)held / needed : 1;
        fragmentsSlider.Rect.Paint = fragmentsSlider.Value >= 1 ? "bar.ready" : "bar";
    }

    void ShowAbility()
    {
        // Only the first passive ability is shown; a missing list, an empty one and an empty id
        // all lead to the text for no ability.
        var id = Template.passiveAbilities?.FirstOrDefault();
        if (string.IsNullOrEmpty(id))
        {
            abilityName.Show(NoAbility);
            abilityHintDescription.Show(NoAbility + "_description");
            abilityImage.Sprite = new("icon/sail-boat");
            return;
        }
        var ability = ShipAbilityTemplateList.Get(id).Create();
        abilityName.Show(ability.GetNameLocalizationKey());
        abilityHintDescription.Show(ability.GetDescriptionLocalizationKey(), ability.GetValuesForLocalization());
        // The icon may come after the panel was destroyed, so that is checked when it arrives.
        ability.LoadIconAsync(sprite => { if (this.Exists()) abilityImage.Sprite = sprite; });
    }
}
