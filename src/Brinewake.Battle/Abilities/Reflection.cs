namespace Brinewake.Battle.Abilities;

/// <summary>What sending a shot back has in common, whoever does it.</summary>
static class Reflection
{
    /// <summary>Other kinds, a thrown spear for one, hit as usual.</summary>
    public static bool IsSupported(AbstractAttack attack, bool bulletsOnly = false)
    {
        if (attack.owner != null && (attack is CrewRangeAttack or MachinegunAttack || !bulletsOnly && attack is CannonAttack)) return true;
        World.Current.Log.Warn($"{attack.GetType().Name} cannot be sent back");
        return false;
    }

    /// <summary>Set, not flipped: a shot can be sent back twice.</summary>
    public static void TurnAgainstOwner(AbstractAttack attack, SimpleBattleLogic battleLogic)
    {
        attack.targetShip = battleLogic.ShipOf(attack.owner!.isPlayer);
        attack.DamagePlayer = attack.owner!.isPlayer;
    }
}
