namespace Brinewake.Battle.Attacks;

/// <summary>Damage about to be applied to an item; negative damage heals.</summary>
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
