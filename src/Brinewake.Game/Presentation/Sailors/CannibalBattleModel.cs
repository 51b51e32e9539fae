/*
 * Adds a sealed type over CrewBattleModel without changing any of its behaviour.
 */
namespace Brinewake.Presentation.Sailors;

public sealed class CannibalBattleModel : CrewBattleModel;
