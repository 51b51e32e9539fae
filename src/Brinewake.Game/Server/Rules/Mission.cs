/*
 * Makes AbstractMission usable as a plain mission, adding no fields.
 */
namespace Brinewake.Server.Rules;

public sealed class Mission : AbstractMission;
