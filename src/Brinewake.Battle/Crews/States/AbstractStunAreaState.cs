namespace Brinewake.Battle.Crews.States;

/// <summary>No blow is struck: at the hit moment the captain stuns everybody around.</summary>
public abstract class AbstractStunAreaState(APStunArea ability) : MeleeAttackState
{
    protected override bool isAbility => true;
    protected override bool IsHit() => true;
    protected override AbstractAttack CreateAttack(bool applyMods) => null!;

    protected override AttackResult PerformAttack(AbstractAttack attack)
    {
        ability.EnableEffect();
        ability.Apply();
        return new();
    }
}
