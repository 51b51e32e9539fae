namespace Brinewake.Battle.Abilities;

/// <summary>What abilities are asked in a fight. Each answers where it has something to say, and nobody else need know it.</summary>
public abstract partial class AbstractBattleAbility
{
    /// <summary>The highest is asked first. Where only one can act, the others wait, and what they count stands still.</summary>
    public virtual int Precedence => 0;

    /// <summary>Whether it takes a hit upon itself, so that nothing reaches its owner. Of what it softens it lessens the damage.</summary>
    public virtual bool Absorbs(ref DamageInfo info) => false;

    /// <summary>Whether it has sent back a shot that was about to hit its owner.</summary>
    public virtual bool SendsBack(AbstractProjectile projectile) => false;

    // ---- with a shot of its owner

    /// <summary>Whether it goes with the shot that is being loaded.</summary>
    public virtual bool TryLoad() => false;

    /// <summary>What changes the flight of that shot.</summary>
    public virtual IExtension? CreateFlight() => this is IPierceShotAbility pierce ? pierce.GetPierceSettings() : this as IExtension;

    /// <summary>What that shot hurts around its target.</summary>
    public virtual AOEZone? Blast => null;

    /// <summary>What that shot leaves behind where it goes into the hull.</summary>
    public virtual void OnHull(AbstractAttack shot, GraphNode place, float hullDamage) { }
}
