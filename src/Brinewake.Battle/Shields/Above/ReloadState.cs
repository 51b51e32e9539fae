/*
 * Reloads the force field on each update and returns to IdleState once it is active.
 */
namespace Brinewake.Battle.Shields.Above;

public sealed class ReloadState : AbstractArmorAboveState
{
    public override IItemState<ShieldAbove>? Update(ShieldAbove item, float deltaTime)
    {
        item.Reload(deltaTime);
        return item.IsForceFieldActive ? new IdleState() : null;
    }
}
