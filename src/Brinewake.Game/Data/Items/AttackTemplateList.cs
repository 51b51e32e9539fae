/*
 * Holds the AttackTemplate entries and changes nothing that AbstractTemplateList provides.
 */
namespace Brinewake.Data.Items;

public sealed class AttackTemplateList : AbstractTemplateList<AttackTemplateList, AttackTemplate>;
