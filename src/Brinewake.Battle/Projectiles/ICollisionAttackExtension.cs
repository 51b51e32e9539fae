namespace Brinewake.Battle.Projectiles;

/// <summary>Decides which of the touched items a shot damages and which it passes through. The index counts the items damaged so far.</summary>
public interface ICollisionAttackExtension : IExtension
{
    bool Unstopable { get; }
    int CollisionsLimit { get; }
    bool ShouldBeDamaged(AbstractItemNode node, int targetIndex);
    bool ShouldBePierced(AbstractItemNode node, int targetIndex);
    float CalcDamageMult(AbstractItemNode node, int targetIndex);
}
