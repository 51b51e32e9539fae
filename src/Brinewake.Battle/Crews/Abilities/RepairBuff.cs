/*
 * Works exactly as SelfBuff; the template's buff_id picks the buff.
 */
namespace Brinewake.Battle.Crews.Abilities;

public sealed class RepairBuff(AbstractBaseAbilityTemplate template) : SelfBuff(template);
