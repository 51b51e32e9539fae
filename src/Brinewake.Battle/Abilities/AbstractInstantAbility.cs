/*
 * Provides the target checks and the apply and remove operations for abilities that take effect at
 * a single call instead of listening to the battle. Callers are expected to ask CanBeAppliedTo
 * themselves, since nothing here links the check to ApplyTo.
 */
namespace Brinewake.Battle.Abilities;

/// <summary>Changes a ship or an item once. Some of these abilities can also undo the change.</summary>
public abstract class AbstractInstantAbility(AbstractBaseAbilityTemplate template) : AbstractAbility(template)
{
    protected readonly TargetFilter targetFilter = new(template.filter);

    public string IconId => template.icon;
    public virtual bool CanBeExecuted => false;
    public virtual bool CanBeAppliedTo(Ship ship) => targetFilter.CanBeAppliedTo(ship);
    public virtual bool CanBeAppliedTo(AbstractEquipment equipment) => targetFilter.CanBeAppliedTo(equipment);
    /// <summary>
    /// The defaults throw, so a subclass has to override the operations for every target it can
    /// meet. An empty override makes the call a silent no-op instead.
    /// </summary>
    public virtual void ApplyTo(Ship ship) => throw new NotSupportedException(GetType().Name);
    public virtual void ApplyTo(AbstractEquipment equipment) => throw new NotSupportedException(GetType().Name);
    public virtual void RemoveFrom(Ship ship) => throw new NotSupportedException(GetType().Name);
    public virtual void RemoveFrom(AbstractEquipment equipment) => throw new NotSupportedException(GetType().Name);

    public abstract override string[] GetValuesForLocalization();
}
