/*
 * Adds only a distinct type to Crew, with no behaviour.
 */
namespace Brinewake.Battle.Crews;

public sealed class Bomber(Slot? slot, CrewData data, ItemUpgradeInfo? upgrades) : Crew(slot, data, upgrades);
