/*
 * Gives access to the RateMeTemplate rows through the shared list base.
 */
namespace Brinewake.Core.Rating;

public sealed class RateMeTemplateList : AbstractTemplateList<RateMeTemplateList, RateMeTemplate>;
