/*
 * Decides which shields a sailor can rebuild and carries out the rebuild. CanBeAppliedTo tests
 * side, distance and target filter. RebuildShield repeats none of these tests, so a caller has to
 * ask first. RebuildDuration is only handed out for others to time the work by; nothing here waits
 * for it.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class ShieldRebuildAbility : CrewBattleAbility
{
    readonly DataParameter hpOnRebuild;
    readonly float maxDistance;

    public ShieldRebuildAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (hpOnRebuild, maxDistance, RebuildDuration) =
            (values.Parameter("hp_on_rebuild"), values.Float("distance") * BattleGraph.Step, values.Float("rebuild_duration"));
    }

    public float RebuildDuration { get; }

    /// <summary>The decks adjoin in the graph, so the enemy's shields can be as near as his own.</summary>
    public bool CanBeAppliedTo(DirectArmorNode shieldNode) =>
        shieldNode.isPlayer == Node.isPlayer && Node.CurrentNode.ChebyshevDistance(shieldNode.CurrentNode) <= maxDistance
        && targetFilter.CanBeAppliedTo(shieldNode.armor);

    public void RebuildShield(DirectArmorNode shieldNode)
    {
        var shield = shieldNode.armor;
        shield.Model?.SetModelBroken(false);
        if (shield.Model?.UIPanel is { } panel) panel.Object.Active = true;
        // Negative damage heals. This has to come before the repair offer below, which is made
        // only if the shield is still short of full HP afterwards.
        shield.ApplyDamage(new DamageInfo(-hpOnRebuild.ShareOf(shield.TotalHp), DamageType.Heal, crew));
        Graph.ReturnShield(shieldNode);
        if (!shield.IsFullyRepaired) BattleLogic.taskList.AddCrewTask(new UtilityRepairTaskTemplate(shieldNode));
    }
}
