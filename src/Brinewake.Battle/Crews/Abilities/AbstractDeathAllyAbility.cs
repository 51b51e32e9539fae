namespace Brinewake.Battle.Crews.Abilities;

/// <summary>
/// Does something for allied items when the sailor dies. It can be limited to final deaths, or to those followed by a resurrection.
/// </summary>
public abstract class AbstractDeathAllyAbility : CrewBattleAbility
{
    readonly string[] targetFilters;
    readonly bool useWithResurrection, useWithoutResurrection;

    protected AbstractDeathAllyAbility(AbstractBaseAbilityTemplate template) : base(template)
    {
        var values = new AbilityValues(template.value1);
        (targetFilters, useWithResurrection, useWithoutResurrection) =
            (values.List("target_filters"), values.Bool("use_with_resurrection", true), values.Bool("use_without_resurrection", true));
        ReadParameters(values);
    }

    protected override bool WatchesHealth => true;
    protected abstract void ReadParameters(AbilityValues values);
    protected abstract void ApplyTo(AbstractEquipment item);

    protected override void OnHealthChanged(DamageInfo damageInfo)
    {
        if (crew.CurrentHp > 0 || !(crew.IsDestroyed ? useWithoutResurrection : useWithResurrection)) return;
        foreach (var node in Graph.itemNodes.ToArray())
            if (node.isPlayer == Node.isPlayer && node.Item.CurrentHp > 0 && Utils.FiltersCheck(node.Item, targetFilters, true)) ApplyTo(node.Item);
    }
}
