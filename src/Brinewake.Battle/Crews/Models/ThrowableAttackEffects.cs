namespace Brinewake.Battle.Crews.Models;

/// <summary>Grenades, nets and harpoons thrown by hand.</summary>
public sealed class ThrowableAttackEffects : AbstractRangeAttackEffects
{
    public override AttackType attackType => AttackType.Throw;
}
