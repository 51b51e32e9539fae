/*
 * Adds no members of its own to the component it extends.
 */
namespace Brinewake.Lobby.Rewards.Cards;

public abstract class Card : Component;
