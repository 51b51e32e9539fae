/*
 * Execute puts a fresh BattleStake into the container and then calls Start, where a subclass sets
 * up its own kind of battle. The two helpers change the profile but first note the old state in
 * that stake, so that BattleStake.Return can undo it. They need the stake to exist, so they belong
 * inside Start.
 */
namespace Brinewake.Core.Battles;

/// <summary>Starts a battle: the active ship needs repair afterwards, and a ship on trial has one battle less.</summary>
public abstract class BaseStartBattleRequest(string id) : ProfileRequest(id)
{
    public sealed override BaseResponse Execute(SimulatorProfileContainer container)
    {
        container.battleStake = new();
        return Start(container);
    }

    protected abstract BaseResponse Start(SimulatorProfileContainer container);

    protected static void DamageShips(SimulatorProfileContainer container, BattleResponse answer)
    {
        var profile = container.profile;
        var ship = profile.GetShip(profile.activeShip) ?? throw new InvalidOperationException("No ship is ready to sail");
        // Saved before the next line overwrites it; in the other order, a return would bring back
        // the new repair time.
        container.battleStake!.repairTimes[ship.id!] = ship.repairTime;
        ship.repairTime = Utils.GetCurrentTime() + Utils.GetTime(ShipTemplateList.Get(ship.templateId!).repairTime);
        (answer.damagedShips ??= [])[ship.id!] = ship.repairTime;
    }

    protected static void ValidateTrialBattle(SimulatorProfileContainer container, IEnumerable<string?> ships, BattleResponse answer)
    {
        var (profile, stake) = (container.profile, container.battleStake!);
        answer.trialShipsBattlesLeft ??= [];
        foreach (var shipId in ships.OfType<string>())
        {
            // Copied into a new list, so that taking the amulets off later does not empty the
            // saved one. This comes before the trial check because ships without a trial slot wear
            // amulets too.
            if (profile.amuletsStorage.equippedAmuletsDefault.TryGetValue(shipId, out var worn)) stake.amulets[shipId] = [.. worn];
            if (profile.limitedShipyard.GetSlot(shipId) is not { } slot) continue;
            // Lowered first, so the answer holds what remains after this battle: 3 becomes 2.
            answer.trialShipsBattlesLeft[shipId] = --slot.battlesLeft;
            stake.trialShips.Add(shipId);
        }
    }
}
