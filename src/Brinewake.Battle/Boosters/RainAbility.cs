namespace Brinewake.Battle.Boosters;

/// <summary>Wet powder: every gun reloads slower.</summary>
public sealed class RainAbility(AbstractBaseAbilityTemplate template) : AbstractWeatherAbility(template, "reload_difficulty")
{
    protected override Parameter Parameter => Parameter.Cooldown;
    protected override IEnumerable<AbstractEquipment> UnitsOf(Ship ship) => ship.Weapons;
    protected override bool IsAffected(AbstractEquipment unit) => true;
}
