namespace Brinewake.Battle.Crews.Models;

/// <summary>What a blow or shot of one kind does when it leaves the sailor's hand.</summary>
public abstract class AttackEffects : Component
{
    public enum AttackType { Null, Melee, Shoot, Throw }

    public abstract AttackType attackType { get; }
    public abstract void StartEffect(AbstractAttack? param);
}
