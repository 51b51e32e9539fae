namespace Brinewake.Battle.Crews.Models;

/// <summary>The visible part of one kind of attack.</summary>
public abstract class AttackEffects : Component
{
    public enum AttackType { Null, Melee, Shoot, Throw }

    public abstract AttackType attackType { get; }
    public abstract void StartEffect(AbstractAttack? param);
}
