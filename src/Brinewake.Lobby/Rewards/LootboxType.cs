/*
 * Names the chest kinds; the rewards dialog chooses between Rare and Common.
 */
namespace Brinewake.Lobby.Rewards;

public enum LootboxType { Common, Rare, Captain }
