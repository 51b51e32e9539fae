/*
 * Holds the table of countable things; all behaviour is inherited.
 */
namespace Brinewake.Core.Missions;

public sealed class MissionBaseConditionTemplateList : AbstractTemplateList<MissionBaseConditionTemplateList, MissionBaseConditionTemplate>;
