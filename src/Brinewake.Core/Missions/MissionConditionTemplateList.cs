/*
 * Fixes the type arguments of the generic template list for condition templates and adds nothing
 * else.
 */
namespace Brinewake.Core.Missions;

public sealed class MissionConditionTemplateList : AbstractTemplateList<MissionConditionTemplateList, MissionConditionTemplate>;
