/*
 * Applies the template's "speed" value to Speed, for those crew members of both ships that
 * CanShoot rejects.
 */
namespace Brinewake.Battle.Boosters;

/// <summary>Slows down sailors who do not shoot.</summary>
public sealed class FrostAbility(AbstractBaseAbilityTemplate template) : AbstractWeatherAbility(template, "speed")
{
    protected override Parameter Parameter => Parameter.Speed;
    protected override IEnumerable<AbstractEquipment> UnitsOf(Ship ship) => ship.Crew;
    protected override bool IsAffected(AbstractEquipment unit) => !CanShoot(unit);
}
