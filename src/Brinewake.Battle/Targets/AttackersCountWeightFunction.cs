/*
 * Multiplies the target's table weight by the number of free places for attackers, or by minus the
 * number of attackers once the limit is reached.
 */
namespace Brinewake.Battle.Targets;

/// <summary>Spreads attackers over the targets: a target with enough attackers becomes less attractive.</summary>
public sealed class AttackersCountWeightFunction : AbstractTargetWeightFunction
{
    public override TargetWeightFunctionType Type => TargetWeightFunctionType.Attackers;

    protected override float CalcWeight(TargetWeights weights, AbstractItemNode target)
    {
        var weight = weights.Find(Type, target);
        // A sailor looks only at attackers of his own template, a gun at the cannon attackers.
        var attackers = weights.Owner switch
        {
            Crew crew => target.GetCrewAttackers(crew.TemplateId),
            Weapon => target.GetCannonAttackers(),
            var owner => throw new InvalidOperationException($"Неподдерживаемый тип атакующего {owner.Data.Type}"),
        };
        var limit = weights.Owner.AttackersLimit;
        // With weight 10 and limit 3, one attacker gives 10 * 2 = 20, but three give −30.
        return limit > attackers ? weight * (limit - attackers) : -weight * attackers;
    }
}
