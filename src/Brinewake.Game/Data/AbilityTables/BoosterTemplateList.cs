/*
 * Table of booster templates, with its behaviour inherited from AbstractTemplateList.
 */
namespace Brinewake.Data.AbilityTables;

public sealed class BoosterTemplateList : AbstractTemplateList<BoosterTemplateList, BoosterTemplate>;
