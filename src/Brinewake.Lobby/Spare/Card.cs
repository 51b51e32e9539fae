/*
 * Common base type for cards, adding no members to Component.
 */
namespace Brinewake.Lobby.Spare;

public abstract class Card : Component;
