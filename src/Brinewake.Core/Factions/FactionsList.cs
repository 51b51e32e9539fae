/*
 * Holds the FactionData rows, which are found by faction id.
 */
namespace Brinewake.Core.Factions;

public sealed class FactionsList : AbstractTemplateList<FactionsList, FactionData>
{
    public override bool UseOldDeserialization => false;
}
