/*
 * Names the kinds of equipment an EquipmentFilter tab can stand for.
 */
namespace Brinewake.Lobby.Items;

public enum ItemFilter { None, Weapon, Utility, Crew }
