/*
 * Holds the ShipTemplate entries and opts out of the old deserialization.
 */
namespace Brinewake.Data.Ships;

public sealed class ShipTemplateList : AbstractTemplateList<ShipTemplateList, ShipTemplate>
{
    public override bool UseOldDeserialization => false;
}
