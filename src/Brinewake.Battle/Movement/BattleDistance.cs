/*
 * Ranks the ships' distances from boarding to high; -1 means none.
 */
namespace Brinewake.Battle.Movement;

public enum BattleDistance { NotSelected = -1, Boarding = 0, Low = 1, Normal = 2, High = 3 }
