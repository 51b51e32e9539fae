/*
 * Holds the MissionBaseConditionTemplate entries, relying wholly on the behaviour of
 * AbstractTemplateList.
 */
namespace Brinewake.Data.Missions;

public sealed class MissionBaseConditionTemplateList : AbstractTemplateList<MissionBaseConditionTemplateList, MissionBaseConditionTemplate>;
