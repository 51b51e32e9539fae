/*
 * Tells which upgrade tables and which compensation currency apply to a fragment.
 */
namespace Brinewake.Core.Rewards;

public enum FragmentType { Item = 0, Captain = 1, Ship = 2 }
