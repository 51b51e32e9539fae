namespace Brinewake.Battle.Attacks;

/// <summary>Lets a projectile pass through items, and sets its effect on each.</summary>
/// <param name="limit">How many items it can pass through; −1 for any number.</param>
public sealed class PierceSettings(int limit, Func<AbstractItemNode, int, float>? damageMultFunc = null,
    Func<AbstractItemNode, int, bool>? targetFilter = null, Func<AbstractItemNode, int, bool>? pierceFilter = null, bool unstopable = false)
    : ICollisionModeExtension, ICollisionAttackExtension, IFinishModeExtension
{
    public CollisionMode CollisionMode => CollisionMode.Colliders;
    public FinishMode FinishMode => limit == -1 ? FinishMode.OutCamera : FinishMode.ItemsDamaged;
    public int CollisionsLimit => limit;
    public bool Unstopable => unstopable;

    public bool ShouldBeDamaged(AbstractItemNode node, int targetIndex) => targetFilter?.Invoke(node, targetIndex) ?? true;
    public bool ShouldBePierced(AbstractItemNode node, int targetIndex) =>
        (limit < 0 || targetIndex < limit) && (pierceFilter?.Invoke(node, targetIndex) ?? true);
    public float CalcDamageMult(AbstractItemNode node, int targetIndex) => damageMultFunc?.Invoke(node, targetIndex) ?? 1;
}
