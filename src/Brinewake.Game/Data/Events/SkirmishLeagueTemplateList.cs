/*
 * Holds the SkirmishLeagueTemplate entries, with loading and lookup inherited from
 * AbstractTemplateList.
 */
namespace Brinewake.Data.Events;

public sealed class SkirmishLeagueTemplateList : AbstractTemplateList<SkirmishLeagueTemplateList, SkirmishLeagueTemplate>;
