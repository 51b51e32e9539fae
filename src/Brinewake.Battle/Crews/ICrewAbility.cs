namespace Brinewake.Battle.Crews;

public interface ICrewAbility { CrewAbilityType Type { get; } }
