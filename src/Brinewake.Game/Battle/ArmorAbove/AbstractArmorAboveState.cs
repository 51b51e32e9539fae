/*
 * Base for the states of a ShieldAbove: a state must supply Update, while entering and leaving do
 * nothing unless overridden.
 */
namespace Brinewake.Battle.ArmorAbove;

public abstract class AbstractArmorAboveState : IItemState<ShieldAbove>
{
    public virtual void OnEnter(ShieldAbove item) { }
    public virtual void OnExit(ShieldAbove item) { }
    public abstract IItemState<ShieldAbove>? Update(ShieldAbove item, float deltaTime);
}
