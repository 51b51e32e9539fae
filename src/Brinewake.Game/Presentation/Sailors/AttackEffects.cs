namespace Brinewake.Presentation.Sailors;

/// <summary>What a blow or shot of one kind shows when it leaves the sailor's hand.</summary>
public abstract class AttackEffects : Component
{
    public enum AttackType { Null, Melee, Shoot, Throw }
}
