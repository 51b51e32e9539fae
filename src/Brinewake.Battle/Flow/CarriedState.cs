namespace Brinewake.Battle.Flow;

/// <summary>
/// Hull and items of the winner as they were when the battle ended. Shots that were still in flight must not
/// sink it, or take its last sailor, on the way to the next battle.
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
