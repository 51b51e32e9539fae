/*
 * Adds only a type of its own to the behaviour of AbstractArmorTask.
 */
namespace Brinewake.Battle.Crews.Tasks;

public sealed class HideBehindShieldTask(HideBehindShieldTaskTemplate template, Crew crew) : AbstractArmorTask(template, crew);
