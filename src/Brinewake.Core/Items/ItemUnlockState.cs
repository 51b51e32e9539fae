namespace Brinewake.Core.Items;

/// <summary>Whether a player can make an item.</summary>
public enum ItemUnlockState { Locked, ReadyToUnlock, Unlocked }
