/*
 * Base of the force field's states, whose Update returns the next state, or null to stay.
 */
namespace Brinewake.Battle.Shields.Above;

public abstract class AbstractArmorAboveState : IItemState<ShieldAbove>
{
    public virtual void OnEnter(ShieldAbove item) { }
    public virtual void OnExit(ShieldAbove item) { }
    public abstract IItemState<ShieldAbove>? Update(ShieldAbove item, float deltaTime);
}
