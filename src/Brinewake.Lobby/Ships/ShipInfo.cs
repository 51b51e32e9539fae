/*
 * Extends the short description with name, level, gear points, ability and the gains of the next
 * level. Setup fills all of it from the given ship and the level stored in the profile.
 * ShowFragments can also be called alone when data changes, but only after Setup has set the ship.
 * The gains are found by applying the next level's changes to a second Ship and subtracting the
 * values of the shown one.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>Shows a ship's values, and how its next level would change them.</summary>
public sealed class ShipInfo : ShipSwapInfo
{
    const string NoAbility = "ship_no_ability_no_name";

    public required LocalizationKey shipName, shipDescription;
    public required Text shipLevel, gearSlotsValue, healthUpdateValue, weightUpdateValue, gearSlotsUpdateValue;
    public required Bar fragmentsSlider;
    public required Text fragmentsProgress;
    public SceneObject[] maxLevelObjects = [];
    public required Button abilityButton;
    public required Text abilityName, abilityHintName, abilityHintDescription;
    public required Image abilityImage;
    public required SceneObject abilityHintContainer;

    /// <summary>
    /// The level is stored per template, so ships of one kind share it, and it is read from the
    /// profile on each access.
    /// </summary>
    public int UpgradeLevel => UserProfile.Instance.GetShipUpgradeData(ShipTemplate.id).level;

    public override void Setup(Ship ship)
    {
        // Has to come first: ShipTemplate and UpgradeLevel read the ship that the base method
        // stores.
        base.Setup(ship);
        var (template, level) = (ShipTemplate, UpgradeLevel);
        // Null stands for a fully upgraded ship. Further down it leaves the parameters unmodified,
        // empties the gear gain and turns on the marks for the highest level.
        var next = template.FullyUpgraded(level) ? null : ShipUpgradeList.Get(template.id, level + 1);
        shipName.SetTextId(template.GetLocalizationNameKey());
        shipDescription.SetTextId(template.GetLocalizationDescriptionKey());
        shipDescription.Object.Active = Localization.Instance.HasKey(template.GetLocalizationDescriptionKey());
        shipLevel.Show("label_level_full_param", $"{level}/{template.MaximumUpgradeLevel}");
        var gear = ShipUpgradeList.GetMaxGearPoints(ShipTemplate.id, level);
        gearSlotsValue.Value = gear.FormatNumber();
        // The changes go into a separate Ship, so the one on display keeps her own values. If the
        // next level raises health from 1100 to 1200, the gain is 100.
        var better = new Ship(ship.Data, false, UserProfile.Instance);
        foreach (var change in next?.parameters ?? []) better.ModifyParameter(change.parameter, change.mod);
        healthUpdateValue.Value = Plus(better.GetParameter(Parameter.Health).GetRounded() - ship.TotalHp);
        weightUpdateValue.Value = Plus(better.MaxWeight - ship.MaxWeight);
        gearSlotsUpdateValue.Value = next == null ? "" : Plus(ShipUpgradeList.GetMaxGearPoints(ShipTemplate.id, level + 1) - gear);
        foreach (var mark in maxLevelObjects) mark.Active = next == null;
        ShowFragments();
        ShowAbility();
    }

    /// <summary>
    /// Without a row for the next level the price counts as 0.
    /// </summary>
    public void ShowFragments() =>
        fragmentsSlider.ShowParts(fragmentsProgress, ShipTemplate.id, ShipUpgradeList.Get(ShipTemplate.id, UpgradeLevel + 1)?.fragmentPrice ?? 0);

    /// <summary>
    /// A value that the next level does not change gets an empty text instead of "+0".
    /// </summary>
    static string Plus(float gain) => gain == 0 ? "" : "+" + gain.FormatNumber();

    // ---- the ship's special ability

    void ShowAbility()
    {
        // Closes a hint left open for the ship shown before.
        abilityHintContainer.Active = false;
        var abilities = ShipAbilities.Of(ShipTemplate);
        // Only the first ability gives the name and the icon, while the description is made from
        // the whole array.
        var name = abilities.Length == 0 ? NoAbility : abilities[0].GetNameLocalizationKey();
        abilityName.Show(name);
        abilityHintName.Show(name);
        if (abilities.Length == 0)
        {
            abilityHintDescription.Show(NoAbility + "_description");
            abilityImage.Sprite = new("icon/sail-boat");
            return;
        }
        abilityHintDescription.Value = ShipAbilities.Describe(abilities);
        // The icon arrives later, when this component may already be gone.
        abilities[0].LoadIconAsync(sprite => { if (this.Exists()) abilityImage.Sprite = sprite; });
    }

    public void OnClickAbility() => abilityHintContainer.Get<Bubble>()!.Toggle(abilityButton.Object);
}
