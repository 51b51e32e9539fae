/*
 * Ties AbstractArmorTask to its own template type and adds nothing else.
 */
namespace Brinewake.Battle.Crews.CrewTasks;

public sealed class HideBehindShieldTask(HideBehindShieldTaskTemplate template, Crew crew) : AbstractArmorTask(template, crew);
