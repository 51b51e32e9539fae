/*
 * Gives access to booster templates by id through the inherited lookups.
 */
namespace Brinewake.Core.Boosters;

public sealed class BoosterTemplateList : AbstractTemplateList<BoosterTemplateList, BoosterTemplate>;
