/*
 * Adds nothing to CrewBattleModel but a type of its own.
 */
namespace Brinewake.Battle.Crews.Models;

public sealed class CannibalBattleModel : CrewBattleModel;
