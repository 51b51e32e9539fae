/*
 * Runs attacks and turns their results into battle events. PerformeAttack announces the attack,
 * performs it and passes the result to SendEvents, which reports items first and the hull last.
 * Attacks can be nested, so both methods share an Announcements object that counts the depth and
 * remembers the losses already reported. CreateCannonAttack only chooses the class for a gun's
 * shot; the caller still has to fill in its fields.
 */
namespace Brinewake.Battle.Attacks;

/// <summary>Performs all attacks of a battle, including healing, and sends the events about their results.</summary>
public static class DamageManager
{
    static readonly PerWorld<Announcements> announcements = new();

    public static AttackResult PerformeAttack(AbstractAttack attack)
    {
        var announced = announcements.Value;
        // Raised before the first event, so an attack performed while that event is being sent
        // already counts as nested.
        announced.Depth++;
        try
        {
            BattleEventManager.SendEvent(BattleEvents.BeforeAttackPerformed, attack);
            var result = attack.Perform();
            SendEvents(result);
            return result;
        }
        finally
        {
            // Runs even after an exception, since a depth that stayed raised would keep the list
            // from being cleared. Clearing it after the outermost attack lets a later one report
            // the same object again.
            if (--announced.Depth == 0) announced.Gone.Clear();
        }
    }

    public static void SendEvents(AttackResult result)
    {
        if (result.damagePerSlot.Count > 0)
        {
            foreach (var (item, _) in result.damagePerSlot)
            {
                // First remembers the item it is asked about, so it must be asked only once the
                // item is known to be destroyed.
                if (!item.IsDestroyed || !announcements.Value.First(item)) continue;
                BattleEventManager.SendEvent(BattleEvents.LogShipSectionDestroyed, result.target);
                BattleEventManager.SendEvent(BattleEvents.ShipSectionDestroyed, item);
            }
            BattleEventManager.SendEvent(BattleEvents.ShipSectionHealthChanged, result);
        }
        // Needs no check for repeats, because HandleEquipmentDamage records an item only in the
        // attack that destroyed it.
        foreach (var (item, source) in result.destroyedItems)
            BattleEventManager.SendEvent(BattleEvents.ApplyPhysicsForce, new ForceParameters(source, item));
        BattleEventManager.SendEvent(BattleEvents.ShipReceivedDamageByType, result);
        // Compared with zero and not with "greater than", so a negative amount would also report
        // the changed health.
        if (result.hullDamage == 0) return;
        BattleEventManager.SendEvent(BattleEvents.ShipHealthChanged, result.target);
        if (result.target.IsDestroyed && announcements.Value.First(result.target))
            BattleEventManager.SendEvent(BattleEvents.ShipDestroyed, result.target);
    }

    public static CannonAttack CreateCannonAttack(WeaponType type) => type switch
    {
        WeaponType.Flamethrower => new FlamethrowerAttack(),
        WeaponType.Machinegun => new MachinegunAttack(),
        WeaponType.Pierce => new CannonPierceAttack(),
        _ => new CannonAttack(),
    };

    /// <summary>
    /// An attack may trigger another one inside it, such as an exploding barrel. Each loss is reported only once, by the inner attack.
    /// </summary>
    sealed class Announcements
    {
        public readonly HashSet<object> Gone = [];
        public int Depth;
        /// <summary>
        /// Outside any attack, as when SendEvents is called on its own, nothing is remembered and
        /// each loss is reported. Inside, Add returns true only the first time, so the outer attack
        /// stays silent about what the inner one has reported.
        /// </summary>
        public bool First(object lost) => Depth == 0 || Gone.Add(lost);
    }
}
