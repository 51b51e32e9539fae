namespace Brinewake.Battle.Flow;

/// <summary>
/// The winner's state at the end of the battle, so that shots still in flight cannot sink the ship or kill its last sailor before the next battle.
/// </summary>
sealed record CarriedState(Ship Ship, float Hull, (AbstractEquipment Item, float Health)[] Items)
{
    public static CarriedState Of(Ship ship) => new(ship, ship.CurrentHp, [.. ship.Equipment.Select(item => (item, item.CurrentHp))]);

    public void RestoreIfLost()
    {
        if (!Ship.IsDestroyed && Ship.AliveCrewCount() > 0) return;
        Ship.SetHealth(Hull);
        foreach (var (item, health) in Items) item.SetHealth(health);
    }
}
