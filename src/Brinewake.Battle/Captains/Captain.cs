/*
 * Adds to a crew member the action points that pay for one special attack. AfterInit looks up that
 * attack among the battle abilities, OnDamageInflicted turns damage into points, and the two state
 * getters replace the ordinary attack state while the ability can be applied. Gains and costs both
 * pass through IncreaseAbilityPoints, so listeners hear of either. Levels are handled apart from
 * this: ApplyNewUpgrades changes parameters and adds the abilities that have been unlocked.
 */
namespace Brinewake.Battle.Captains;

/// <summary>The captain's sailor, who earns action points by his hits and kills.</summary>
public sealed class Captain(Slot? slot, CrewData data, ItemUpgradeInfo? upgrades) : Crew(slot, data, upgrades)
{
    float abilityPoints;
    CaptainAPAbility? apAbility;

    public event Action<float>? onAPAbilityProgressChanged;
    public bool HasAPAbility => apAbility != null;
    public float AbilityPoints => abilityPoints;

    protected override void AfterInit()
    {
        base.AfterInit();
        apAbility = GetBattleAbility<CaptainAPAbility>();
    }

    /// <summary>Captains are upgraded by their own table, not by that of items.</summary>
    protected override void ApplyNewUpgrades(ItemUpgradeInfo upgradesInfo)
    {
        var level = upgradesInfo.level;
        // The captain tables are keyed by the captain's id, not by his crew template, so a captain
        // row must exist for this template.
        var captain = CaptainTemplateList.FirstFiltered(row => row.crewTemplateId == TemplateId)!;
        // Rows add up over the levels: at level 3 the rows for levels 1, 2 and 3 are applied, not
        // just the last.
        foreach (var row in CaptainUpgradeTemplateList.Iterator)
            if (row.templateId == captain.id && row.level <= level)
                foreach (var change in row.parameters) ModifyParameter(change.parameter, change.mod);
        foreach (var (id, unlockedAt) in CaptainUpgradeTemplateList.GetAbilitiesInfo(captain.id))
        {
            // An ability unlocked at level 5 is skipped at level 4, and so is an id that the crew
            // ability table does not contain.
            if (unlockedAt > level || !CrewAbilityTemplateList.Contains(id)) continue;
            var ability = CreateAbilityFromTemplate(id);
            ability.ApplyUpgrades(CaptainUpgradeTemplateList.GetAvailableUpgradesForAbility(id, captain.id, level));
            battleAbilities.Add((AbstractBattleAbility)ability);
        }
    }

    protected override void OnDamageInflicted(AbstractEquipment target, DamageInfo info)
    {
        // Damage from the action point ability itself earns nothing, or the ability would help to
        // pay for its own next use. Damage to the captain's own side earns nothing either.
        if (info.fromAPAbility || target.GraphNode.isPlayer == GraphNode.isPlayer) return;
        var template = target.Data.Template;
        // A hit that destroys its target earns the award for a death in place of the one for a
        // hit, not both.
        IncreaseAbilityPoints(target.IsDestroyed
            ? GameParameters.apPerDeath * template.apPerDeathMult : GameParameters.apPerHit * template.apPerHitMult);
    }

    public void DecreaseAbilityPoints(float value) => IncreaseAbilityPoints(-value);

    /// <summary>
    /// The total is not clamped, so with 100 points needed, 150 points are reported as 1.5. Without
    /// an action point ability the points still add up, but no event is raised.
    /// </summary>
    public void IncreaseAbilityPoints(float value)
    {
        abilityPoints += value;
        if (apAbility != null) onAPAbilityProgressChanged?.Invoke(abilityPoints / apAbility.PointsToActivate);
    }

    /// <summary>
    /// Null both without an ability and while it cannot be applied, so the two switches below then
    /// fall through to the ordinary attack.
    /// </summary>
    CaptainAPAbility? ReadyAbility => apAbility?.CanBeApplied() == true ? apAbility : null;

    public override AbstractCrewState GetMeleeAttackState() => ReadyAbility switch
    {
        APRoughPush ability => new Crews.States.RoughPushState(ability),
        APStunCry ability => new Crews.States.StunCryState(ability),
        APPowerStomp ability => new Crews.States.PowerStompState(ability),
        _ => base.GetMeleeAttackState(),
    };

    /// <summary>
    /// A ready ability of a melee type matches no case here, so he shoots as usual and the ability
    /// waits for a melee attack.
    /// </summary>
    public override AbstractCrewState GetRangeAttackState(List<AbstractItemNode> targets) => ReadyAbility switch
    {
        APKnockBackStunShot ability => new Crews.States.KnockBackStunShotState(ability, targets),
        APCannonballPowerThrow ability => new Crews.States.CannonballPowerThrowState(ability, targets),
        APSpearThrow ability => new Crews.States.SpearThrowState(ability, targets),
        APPoisonThrow ability => new Crews.States.PoisonThrowState(ability, targets),
        APBurst ability => new Crews.States.BurstAttackState(ability, targets),
        APAOEFreeze ability => new Crews.States.ShockFreezingState(ability, targets),
        _ => base.GetRangeAttackState(targets),
    };
}
