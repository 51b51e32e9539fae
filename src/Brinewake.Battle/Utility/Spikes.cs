/*
 * Connects a spikes item with its SpikesBaseAbility, which deals the damage and debuffs in battle.
 * InternalInit loads the template, settings and abilities and picks that ability out. Requests and
 * modifications for damage and debuff are passed on to it, while the accuracy multiplier stays
 * here and feeds GetHitMultiplierAsObstacle.
 */
namespace Brinewake.Battle.Utility;

public sealed class Spikes : AbstractEquipment
{
    public SpikesTemplate template = null!;
    public SpikesBattleModel? model;
    /// <summary>
    /// Null if the item has no such ability; modifications meant for it are then dropped.
    /// </summary>
    SpikesBaseAbility? baseAbility;
    DynamicParameter accuracyMultiplier = null!;

    public Spikes(Slot? slot, SpikesData data, ItemUpgradeInfo? upgrades) : base(slot, data) => Init(data, upgrades);

    public override EquipmentVisualizationModel? Model => model;
    public override bool HasSettings => true;
    public override string SettingsResourceId => template.settingsId;
    public override bool CanBeUsedAsLinkedItem => false;
    public override bool BlockCrewLayer => template.blockCrewLayer;

    protected override void InternalInit(AbstractEquipmentData data)
    {
        var record = (SpikesData)data;
        // The settings id and the ability list come from the template, so it is set before both
        // are loaded.
        template = record.template;
        InitHealthAndWeight(record.hp, data);
        accuracyMultiplier = new(GameParameters.spikesAccuracyMultiplier, false, true);
        LoadSettings();
        CreateAbilities(template.abilities);
        baseAbility = battleAbilities.OfType<SpikesBaseAbility>().LastOrDefault();
    }

    public override DynamicParameter? GetParameter(Parameter parameter) => parameter switch
    {
        Parameter.AccuracyMult => accuracyMultiplier,
        Parameter.SpikesEnemyDamage => baseAbility?.EnemyDamage,
        Parameter.SpikesAlliesDamage => baseAbility?.AlliesDamage,
        Parameter.SpikesDebuff => baseAbility?.DebuffTmpValue,
        _ => base.GetParameter(parameter),
    };

    /// <summary>
    /// Damage is one parameter for modifications but two values in the ability, so it goes to both.
    /// RemoveParameterModificationInternal has to mirror this, or a modification would outlast its
    /// removal.
    /// </summary>
    protected override void ModifyParameterInternal(Parameter parameter, DataParameter mod)
    {
        if (parameter == Parameter.SpikesDebuff) baseAbility?.ModifyDebuff(mod);
        else if (parameter == Parameter.Damage)
        {
            baseAbility?.EnemyDamage.Add(mod);
            baseAbility?.AlliesDamage.Add(mod);
        }
        else base.ModifyParameterInternal(parameter, mod);
    }

    protected override void RemoveParameterModificationInternal(Parameter parameter, DataParameter mod)
    {
        if (parameter == Parameter.SpikesDebuff) baseAbility?.RemoveDebuffModification(mod);
        else if (parameter == Parameter.Damage)
        {
            baseAbility?.EnemyDamage.Remove(mod);
            baseAbility?.AlliesDamage.Remove(mod);
        }
        else base.RemoveParameterModificationInternal(parameter, mod);
    }

    public override float GetHitMultiplierAsObstacle() => TryApplyBoardingAccuracyMultiplier(accuracyMultiplier.Get());

    /// <summary>
    /// The debuff is shown without its sign, so -0.2 is formatted as 0.2. Damage is shown as a
    /// percentage only if its parameter is used as one.
    /// </summary>
    public override string GetFormattedParameterValue(Parameter parameter, float value) => parameter switch
    {
        Parameter.SpikesDebuff => Percent(Math.Abs(value)),
        Parameter.SpikesAlliesDamage or Parameter.SpikesEnemyDamage when GetParameter(parameter) is { IsUsedAsPercent: true } => Percent(value),
        _ => base.GetFormattedParameterValue(parameter, value),
    };
}
