namespace Brinewake.Battle.Abilities;

static class Freezing
{
    /// <summary>Only guns and sailors can freeze.</summary>
    public static void Freeze(AbstractEquipment item, float seconds)
    {
        if (item is Weapon weapon) weapon.Freeze(seconds);
        else if (item is Crew crew) crew.Freeze(seconds);
    }
}
