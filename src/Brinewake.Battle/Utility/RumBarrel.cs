/*
 * Sets up a rum barrel and answers questions about its aura. InternalInit loads the template,
 * settings and abilities, then picks out the RumBarrelAura, which does the work in battle.
 * GetParameter sends the three aura parameters to that ability and the rest to the base class.
 */
namespace Brinewake.Battle.Utility;

/// <summary>Improves the work of sailors near it.</summary>
public sealed class RumBarrel : AbstractEquipment
{
    public RumBarrelTemplate template = null!;
    public RumBarrelModel? model;
    /// <summary>
    /// Null if the barrel has no such ability; the aura parameters are then null too.
    /// </summary>
    RumBarrelAura? baseAbility;

    public RumBarrel(Slot? slot, RumBarrelData data, ItemUpgradeInfo? upgrades) : base(slot, data) => Init(data, upgrades);

    public override EquipmentVisualizationModel? Model => model;
    public override bool HasSettings => true;
    public override string SettingsResourceId => template.settingsId;
    public override bool CanBeUsedAsLinkedItem => false;
    public override bool BlockCrewLayer => template.blockCrewLayer;

    protected override void InternalInit(AbstractEquipmentData data)
    {
        var record = (RumBarrelData)data;
        // Set first, since SettingsResourceId and the ability list are read from it.
        template = record.template;
        InitHealthAndWeight(record.hp, data);
        LoadSettings();
        CreateAbilities(template.abilities);
        baseAbility = battleAbilities.OfType<RumBarrelAura>().LastOrDefault();
    }

    public override DynamicParameter? GetParameter(Parameter parameter) =>
        IsAura(parameter) ? baseAbility?.GetParameter(parameter) : base.GetParameter(parameter);

    public override string GetFormattedParameterValue(Parameter parameter, float value) =>
        IsAura(parameter) && GetParameter(parameter) is { IsUsedAsPercent: true }
            ? Percent(value) : base.GetFormattedParameterValue(parameter, value);

    static bool IsAura(Parameter parameter) => parameter is Parameter.RumAuraHealth or Parameter.RumAuraAim or Parameter.RumAuraReload;
}
