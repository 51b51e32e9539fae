/*
 * Applies the template's "accuracity" value to RangeAccuracy, for those crew members of both ships
 * that CanShoot accepts.
 */
namespace Brinewake.Battle.Boosters;

/// <summary>Reduces the accuracy of sailors who shoot.</summary>
public sealed class FogAbility(AbstractBaseAbilityTemplate template) : AbstractWeatherAbility(template, "accuracity")
{
    protected override Parameter Parameter => Parameter.RangeAccuracy;
    protected override IEnumerable<AbstractEquipment> UnitsOf(Ship ship) => ship.Crew;
    protected override bool IsAffected(AbstractEquipment unit) => CanShoot(unit);
}
