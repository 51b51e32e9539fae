namespace Brinewake.Battle.Abilities;

/// <summary>Moments of a battle at which an ability is called.</summary>
[Flags]
public enum AbilityHooks { None = 0, BattleStarted = 1, BoardingStarted = 2, BattleEnded = 4, BattleUpdate = 8 }
