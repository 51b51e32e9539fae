/*
 * Makes the RateMeTemplate rows available through the shared template list base.
 */
namespace Brinewake.Core.Shop;

public sealed class RateMeTemplateList : AbstractTemplateList<RateMeTemplateList, RateMeTemplate>;
