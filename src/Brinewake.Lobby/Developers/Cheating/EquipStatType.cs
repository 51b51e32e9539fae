/*
 * Lets GiveEquipmentScreen tell the template dropdown from ability dropdowns.
 */
namespace Brinewake.Lobby.Developers.Cheating;

public enum EquipStatType { Template, Ability }
