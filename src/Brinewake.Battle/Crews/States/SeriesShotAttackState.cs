namespace Brinewake.Battle.Crews.States;

/// <summary>A fan of shots, one for each stripe of the enemy's deck, including stripes without a target.</summary>
public sealed class SeriesShotAttackState(List<AbstractItemNode> targets, SeriesShot seriesAbility) : RangeAttackState(targets)
{
    public override void OnEnter(Crew crew)
    {
        base.OnEnter(crew);
        repeatCount = seriesAbility.Radius * 2 + 1;
        CalcTargets();
    }

    void CalcTargets()
    {
        var stripes = new AbstractItemNode?[repeatCount];
        foreach (var target in targets)
        {
            var rows = (int)((target!.CurrentNode.coords.Y - crewNode.CurrentNode.coords.Y) / BattleGraph.Step);
            var slot = seriesAbility.Radius + (seriesAbility.SearchDistance == 0 ? 0 : rows / seriesAbility.SearchDistance);
            if (slot >= 0 && slot < stripes.Length) stripes[slot] ??= target;
        }
        targets = [.. stripes];
    }

    protected override void ChangeAnimationState(Crew crew)
    {
        base.ChangeAnimationState(crew);
        crew.model?.SetAnimationSpeed(seriesAbility.AnimationSpeed);
    }

    public override void OnExit(Crew crew) => crew.model?.SetAnimationSpeed(1);

    protected override AbstractAttack CreateAttack(AbstractItemNode? target)
    {
        var attack = base.CreateAttack(target);
        if (repeatIndex != seriesAbility.Radius) attack.damageMultiplier *= seriesAbility.SideDamageMult;
        return attack;
    }
}
