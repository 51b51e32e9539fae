namespace Brinewake.Core.Battles;

/// <summary>Starts a battle: the active ship needs repair afterwards, and a ship on trial has one battle less.</summary>
public abstract class BaseStartBattleRequest(string id) : ProfileRequest(id)
{
    protected static void DamageShips(ServerProfileData profile, BattleResponse answer)
    {
        var ship = profile.GetShip(profile.activeShip) ?? throw new InvalidOperationException("No ship is ready to sail");
        ship.repairTime = Utils.GetCurrentTime() + Utils.GetTime(ShipTemplateList.Get(ship.templateId!).repairTime);
        (answer.damagedShips ??= [])[ship.id!] = ship.repairTime;
    }

    protected static void ValidateTrialBattle(ServerProfileData profile, IEnumerable<string?> ships, BattleResponse answer)
    {
        answer.trialShipsBattlesLeft ??= [];
        foreach (var shipId in ships)
            if (profile.limitedShipyard.GetSlot(shipId) is { } slot) answer.trialShipsBattlesLeft[shipId!] = --slot.battlesLeft;
    }
}
