namespace Brinewake.Battle.Spare;

/// <summary>Lets animations report when the ships enter and leave firing range.</summary>
public sealed class ShipsRotationController : Component
{
    public void ShipsOutOfFireRange() => BattleEventManager.SendEvent(BattleEvents.ShipsOutOfFireRange);
    public void ShipsInFireRange() => BattleEventManager.SendEvent(BattleEvents.ShipsInFireRange);
}
