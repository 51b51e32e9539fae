/*
 * Waits until the force field is no longer active, then hands over to ReloadState.
 */
namespace Brinewake.Battle.Shields.Above;

/// <summary>The force field is active.</summary>
public sealed class IdleState : AbstractArmorAboveState
{
    public override IItemState<ShieldAbove>? Update(ShieldAbove item, float deltaTime) => item.IsForceFieldActive ? null : new ReloadState();
}
