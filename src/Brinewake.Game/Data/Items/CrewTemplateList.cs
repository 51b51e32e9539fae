/*
 * Holds the CrewTemplate entries and opts out of the old deserialization.
 */
namespace Brinewake.Data.Items;

public sealed class CrewTemplateList : AbstractTemplateList<CrewTemplateList, CrewTemplate>
{
    public override bool UseOldDeserialization => false;
}
