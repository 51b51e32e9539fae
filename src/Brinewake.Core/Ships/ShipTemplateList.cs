/*
 * Holds the ship templates, with the base class's old deserialization turned off.
 */
namespace Brinewake.Core.Ships;

public sealed class ShipTemplateList : AbstractTemplateList<ShipTemplateList, ShipTemplate>
{
    public override bool UseOldDeserialization => false;
}
