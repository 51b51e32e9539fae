/*
 * Applies the template's "reload_difficulty" value to Cooldown, for the weapons of both ships
 * without filtering single guns.
 */
namespace Brinewake.Battle.Boosters;

/// <summary>All guns reload more slowly.</summary>
public sealed class RainAbility(AbstractBaseAbilityTemplate template) : AbstractWeatherAbility(template, "reload_difficulty")
{
    protected override Parameter Parameter => Parameter.Cooldown;
    protected override IEnumerable<AbstractEquipment> UnitsOf(Ship ship) => ship.Weapons;
    protected override bool IsAffected(AbstractEquipment unit) => true;
}
