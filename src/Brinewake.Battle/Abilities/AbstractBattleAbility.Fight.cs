namespace Brinewake.Battle.Abilities;

/// <summary>Hooks that the battle calls in a fight. Each ability overrides those it needs, so the battle does not have to know the ability.</summary>
public abstract partial class AbstractBattleAbility
{
    /// <summary>
    /// Abilities with a higher value are asked first. Where only one can act, the others are not asked, and their counters do not advance.
    /// </summary>
    public virtual int Precedence => 0;

    /// <summary>Returns true if the ability absorbs the whole hit. To weaken a hit, it reduces info.damage instead.</summary>
    public virtual bool Absorbs(ref DamageInfo info) => false;

    /// <summary>Returns true if the ability reflected a projectile that was about to hit its owner.</summary>
    public virtual bool SendsBack(AbstractProjectile projectile) => false;

    // ---- shots of the owner

    /// <summary>Whether the ability applies to the shot being loaded.</summary>
    public virtual bool TryLoad() => false;

    /// <summary>Changes the flight of that shot.</summary>
    public virtual IExtension? CreateFlight() => this is IPierceShotAbility pierce ? pierce.GetPierceSettings() : this as IExtension;

    /// <summary>The zone around the target in which that shot does damage.</summary>
    public virtual AOEZone? Blast => null;

    /// <summary>Called when that shot hits the hull, to leave something behind there.</summary>
    public virtual void OnHull(AbstractAttack shot, GraphNode place, float hullDamage) { }
}
