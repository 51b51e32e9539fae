/*
 * Narrows items to one of three groups; None is the default value.
 */
namespace Brinewake.Lobby.Fleet.Cards;

public enum ItemFilter { None, Weapon, Utility, Crew }
