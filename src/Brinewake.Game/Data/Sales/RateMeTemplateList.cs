/*
 * Holds the RateMeTemplate entries and changes nothing that AbstractTemplateList provides.
 */
namespace Brinewake.Data.Sales;

public sealed class RateMeTemplateList : AbstractTemplateList<RateMeTemplateList, RateMeTemplate>;
