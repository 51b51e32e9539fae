namespace Brinewake.Battle.Abilities;

/// <summary>Shared code of all abilities that reflect shots.</summary>
static class Reflection
{
    /// <summary>Other attacks, such as a thrown spear, hit as usual.</summary>
    public static bool IsSupported(AbstractAttack attack, bool bulletsOnly = false)
    {
        if (attack.owner != null && (attack is CrewRangeAttack or MachinegunAttack || !bulletsOnly && attack is CannonAttack)) return true;
        World.Current.Log.Warn($"{attack.GetType().Name} cannot be sent back");
        return false;
    }

    /// <summary>Sets the side instead of flipping it, since a shot can be reflected twice.</summary>
    public static void TurnAgainstOwner(AbstractAttack attack, SimpleBattleLogic battleLogic)
    {
        attack.targetShip = battleLogic.ShipOf(attack.owner!.isPlayer);
        attack.DamagePlayer = attack.owner!.isPlayer;
    }
}
