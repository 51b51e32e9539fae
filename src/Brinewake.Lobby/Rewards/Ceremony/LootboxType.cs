/*
 * Selects the chest to animate, its opening sound and default name.
 */
namespace Brinewake.Lobby.Rewards.Ceremony;

public enum LootboxType { Common, Rare, Captain }
