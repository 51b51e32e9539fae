namespace Brinewake.Battle.Captains;

public interface ICaptainAbility { CaptainAbilityType Type { get; } }
