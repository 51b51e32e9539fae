namespace Brinewake.Battle.Utility;

public interface IUtilityAbility { UtilityAbilityType Type { get; } }
