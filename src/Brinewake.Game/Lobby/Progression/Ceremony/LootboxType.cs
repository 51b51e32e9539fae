/*
 * Names three kinds of lootbox, with Common as the default value.
 */
namespace Brinewake.Lobby.Progression.Ceremony;

public enum LootboxType { Common, Rare, Captain }
