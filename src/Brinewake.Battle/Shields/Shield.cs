/*
 * Connects a shield's template with the battle: health, settings, abilities and the accuracy of
 * shots past it. ResetForBattle ties the shield abilities to this shield, after which ApplyDamage
 * lets abilities absorb a hit before it costs health. When a change of health leaves the shield
 * destroyed, the sailors working behind it are hurt too.
 */
namespace Brinewake.Battle.Shields;

/// <summary>A wall that sailors stand behind.</summary>
public sealed class Shield : AbstractEquipment
{
    public ShieldTemplate template = null!;
    public ShieldBattleModel? model;

    public Shield(Slot? slot, ShieldData data, ItemUpgradeInfo? upgrades) : base(slot, data) => Init(data, upgrades);

    public override EquipmentVisualizationModel? Model => model;
    public override bool HasSettings => true;
    public override string SettingsResourceId => template.temperatureMapId;
    public override bool BlockCrewLayer => template.blockCrewLayer;
    public float CrewBehindHitMultiplier => TryApplyBoardingAccuracyMultiplier(template.crewBehindAccuracyMultiplier);

    protected override ItemSettings WantedSettings() => new DirectArmorSettings();

    protected override void InternalInit(AbstractEquipmentData data)
    {
        var record = (ShieldData)data;
        // Must come before LoadSettings, since SettingsResourceId reads the template.
        template = record.template;
        InitHealthAndWeight(record.hp, data);
        LoadSettings();
    }

    public override IAbility CreateAbilityFromTemplate(string abilityTemplateId) => ShieldAbilityTemplateList.Get(abilityTemplateId).Create();

    /// <summary>
    /// Returns the first ability of this type, or null if the shield has none.
    /// </summary>
    public ShieldBattleAbility? GetAbility(ShieldAbilityType type)
    {
        foreach (var ability in battleAbilities) if (ability is ShieldBattleAbility found && found.Type == type) return found;
        return null;
    }

    public override void ResetForBattle(SimpleBattleLogic battleLogic, AbstractItemNode node)
    {
        base.ResetForBattle(battleLogic, node);
        // Shield abilities work through their shield, so they must be given it before they react
        // to shots or damage.
        foreach (var ability in battleAbilities) if (ability is ShieldBattleAbility own) own.SetShield(this);
    }

    /// <summary>
    /// As an obstacle, the shield affects accuracy differently once boarding has started.
    /// </summary>
    public override float GetHitMultiplierAsObstacle() => TryApplyBoardingAccuracyMultiplier(
        BattleLogic.boardingStarted ? GameParameters.shieldAccuracyBoardingMultiplier : GameParameters.shieldAccuracyMultiplier);

    /// <summary>
    /// An absorbed hit returns 0 and skips the base method, so health stays the same and the shield
    /// cannot break from it.
    /// </summary>
    public override float ApplyDamage(DamageInfo info) => Absorbed(ref info) ? 0 : base.ApplyDamage(info);

    protected override void OnHealthChanged(DamageInfo info)
    {
        base.OnHealthChanged(info);
        if (IsDestroyed) HurtThoseBehind();
    }

    void HurtThoseBehind()
    {
        // Sailors count as behind the shield by their current task, not by their distance. The
        // array fixes the list before the attack, which may change what they do.
        var behind = BattleLogic.graph.crewNodes.Where(node => node.crew.currentTask is AbstractArmorTask task && task.Shield == this).ToArray();
        if (behind.Length == 0) return;
        // The damage comes from the template, however hard the final hit was, and the shield's own
        // node is the owner, so the shield's ship is the target.
        DamageManager.PerformeAttack(new ItemsFixedDamageAttack
        {
            damage = template.onDestroyCrewDamage,
            damageType = DamageType.ItemBreak,
            targets = behind,
            owner = GraphNode,
            targetShip = BattleLogic.ShipOf(GraphNode.isPlayer),
        });
    }
}
