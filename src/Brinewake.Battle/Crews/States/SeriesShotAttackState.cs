/*
 * Adds side bullets to the first shot of an otherwise plain ranged attack. Fire lets the base
 * shoot at the target, then sends one attack with scaled damage for each stripe from FindBeside.
 * The animation speed is set with each shot and reset on exit.
 */
namespace Brinewake.Battle.Crews.States;

/// <summary>The first shot is a fan: a bullet for the target and one for each stripe of the deck beside it, even if nobody stands there.</summary>
public sealed class SeriesShotAttackState(List<AbstractItemNode> targets, SeriesShot seriesAbility) : RangeAttackState(targets)
{
    protected override void Fire(Crew crew, int index)
    {
        base.Fire(crew, index);
        if (index > 0 || AimTarget == null) return;
        foreach (var beside in FindBeside(AimTarget))
        {
            var attack = CreateAttack(beside != null && crew.RangeAttackAccuracyCheck() ? FindHitTarget(beside) : null);
            attack.damageMultiplier *= seriesAbility.SideDamageMult;
            crew.AddProjectileHandleAttack(attack, null);
        }
    }

    IEnumerable<AbstractItemNode?> FindBeside(AbstractItemNode aim)
    {
        // A Radius of 1 gives stripes -1 and 1; a stripe without a target yields null, which
        // becomes a missing shot.
        for (var stripe = -seriesAbility.Radius; stripe <= seriesAbility.Radius; stripe++)
            if (stripe != 0) yield return targets.Find(target => target != aim && StripeOf(target!, aim) == stripe);
    }

    int StripeOf(AbstractItemNode target, AbstractItemNode aim)
    {
        var rows = (int)((target.CurrentNode.coords.Y - aim.CurrentNode.coords.Y) / BattleGraph.Step);
        // Division rounds toward zero: with a SearchDistance of 2, rows 3 and -3 give stripes 1
        // and -1, while row 1 falls into stripe 0 and gets no side bullet.
        return seriesAbility.SearchDistance == 0 ? 0 : rows / seriesAbility.SearchDistance;
    }

    protected override void ChangeAnimationState(Crew crew)
    {
        base.ChangeAnimationState(crew);
        crew.model?.SetAnimationSpeed(seriesAbility.AnimationSpeed);
    }

    public override void OnExit(Crew crew) => crew.model?.SetAnimationSpeed(1);
}
