namespace Brinewake.Battle.Spare;

/// <summary>Lets clips say when the ships come into range and leave it.</summary>
public sealed class ShipsRotationController : Component
{
    public void ShipsOutOfFireRange() => BattleEventManager.SendEvent(BattleEvents.ShipsOutOfFireRange);
    public void ShipsInFireRange() => BattleEventManager.SendEvent(BattleEvents.ShipsInFireRange);
}
