namespace Brinewake.Battle.Attacks;

/// <summary>One damage on its way to an item; a negative one heals.</summary>
public struct DamageInfo(float damage, DamageType type, AbstractEquipment? damager = null, bool unstopable = false, bool fromAPAbility = false,
    bool undodgeable = false)
{
    public float damage = damage;
    public DamageType type = type;
    public AbstractEquipment? damager = damager;
    public bool unstopable = unstopable;
    public bool undodgeable = undodgeable;
    public bool fromAPAbility = fromAPAbility;
}
