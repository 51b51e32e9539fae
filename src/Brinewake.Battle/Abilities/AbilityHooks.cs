namespace Brinewake.Battle.Abilities;

/// <summary>The moments of a battle at which an ability wants to be called.</summary>
[Flags]
public enum AbilityHooks { None = 0, BattleStarted = 1, BoardingStarted = 2, BattleEnded = 4, BattleUpdate = 8 }
