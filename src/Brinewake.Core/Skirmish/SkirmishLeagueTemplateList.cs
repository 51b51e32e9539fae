/*
 * Design table of leagues, whose row order also determines each league's rivals.
 */
namespace Brinewake.Core.Skirmish;

public sealed class SkirmishLeagueTemplateList : AbstractTemplateList<SkirmishLeagueTemplateList, SkirmishLeagueTemplate>;
