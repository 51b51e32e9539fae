namespace Brinewake.Battle.Crews.States;

/// <summary>Instead of a blow, the captain stuns everybody around him at the moment of the hit, even if the one he turned to has gone.</summary>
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
