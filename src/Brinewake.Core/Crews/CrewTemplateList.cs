/*
 * Keeps the crew templates, with UseOldDeserialization turned off.
 */
namespace Brinewake.Core.Crews;

public sealed class CrewTemplateList : AbstractTemplateList<CrewTemplateList, CrewTemplate>
{
    public override bool UseOldDeserialization => false;
}
