/*
 * Gives faction missions their own type, with the stored fields of AbstractMission unchanged.
 */
namespace Brinewake.Server.Rules;

public sealed class FactionMission : AbstractMission;
