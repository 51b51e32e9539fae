/*
 * Gives a debuff to enemy crew around the sailor when he dies and places an effect at his model.
 * The zone comes from the template, or from DefaultZone if none is given.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class DeathAOEDebuff : CrewBattleAbility
{
    const string DefaultZone = "search_limit:1,N:1,S:1,W:1,E:1,NE:1,SE:1,NW:1,SW:1";

    readonly string debuffId, effectId;
    readonly AOEZone aoeZone;

    public DeathAOEDebuff(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (debuffId, aoeZone, effectId) = (values.Text("debuff_id"), values.OptionalZone("zone") ?? new(DefaultZone), values.Text("effect_id", ""));
    }

    protected override bool WatchesHealth => true;

    protected override void OnHealthChanged(DamageInfo damageInfo)
    {
        if (!crew.IsDestroyed) return;
        foreach (var node in ZoneSearch.Find(Graph, aoeZone, Node.CurrentNode.coords, Node.isPlayer, TargetFilter))
            AbilityHelper.GiveBuff(node.Item, debuffId);
        AbilityEffect.Place(effectId, crew.Model?.Object);
    }

    /// <summary>
    /// Compares with the sailor's own side and accepts only crew nodes, so allies and other items
    /// inside the zone get no debuff.
    /// </summary>
    bool TargetFilter(AbstractItemNode itemNode) => itemNode is CrewNode && itemNode.isPlayer != Node.isPlayer;
    public override string[] GetValuesForLocalization() => AbilityHelper.BuffTexts([debuffId]);
}
