namespace Brinewake.Battle.Weapons;

/// <summary>A harpoon that holds the other ship until its rope breaks.</summary>
public sealed class BoardingHook(Slot? slot, WeaponData data, ItemUpgradeInfo? upgrades) : Weapon(slot, data, upgrades)
{
    public bool harpoonInTheOpponentShip { get; set; }
    public float MaxAttackDistance => template.maxAttackDistance;
    public void RopeSnapped() => harpoonInTheOpponentShip = false;
}
