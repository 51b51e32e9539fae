/*
 * Holds the MissionConditionTemplate entries, relying wholly on the behaviour of
 * AbstractTemplateList.
 */
namespace Brinewake.Data.Missions;

public sealed class MissionConditionTemplateList : AbstractTemplateList<MissionConditionTemplateList, MissionConditionTemplate>;
