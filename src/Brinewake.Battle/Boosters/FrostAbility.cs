namespace Brinewake.Battle.Boosters;

/// <summary>Slows those who fight hand to hand.</summary>
public sealed class FrostAbility(AbstractBaseAbilityTemplate template) : AbstractWeatherAbility(template, "speed")
{
    protected override Parameter Parameter => Parameter.Speed;
    protected override IEnumerable<AbstractEquipment> UnitsOf(Ship ship) => ship.Crew;
    protected override bool IsAffected(AbstractEquipment unit) => !CanShoot(unit);
}
