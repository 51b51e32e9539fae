/*
 * Holds the FactionData entries and opts out of the old deserialization.
 */
namespace Brinewake.Data.Missions;

public sealed class FactionsList : AbstractTemplateList<FactionsList, FactionData>
{
    public override bool UseOldDeserialization => false;
}
