/*
 * Holds the attack rows; its whole behaviour comes from the generic base.
 */
namespace Brinewake.Core.Attacks;

public sealed class AttackTemplateList : AbstractTemplateList<AttackTemplateList, AttackTemplate>;
