/*
 * Lists the mission templates, leaving each row's check to AbstractMissionTemplate.IsValid and
 * switching on the base list's InvalidDataShowError flag.
 */
namespace Brinewake.Core.Missions;

public sealed class MissionTemplateList : AbstractTemplateList<MissionTemplateList, MissionTemplate>
{
    protected override bool InvalidDataShowError => true;
    protected override bool CheckDataIsValid(IReadOnlyDictionary<string, string> row) => AbstractMissionTemplate.IsValid(row);
}
