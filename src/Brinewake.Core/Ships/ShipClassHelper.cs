/*
 * Builds localization keys from a class's text name, such as "ship_class_name_brig" and
 * "ship_class_name_plural_brig".
 */
namespace Brinewake.Core.Ships;

public static class ShipClassHelper
{
    public static string GetLocalizationKey(ShipClass shipClass) => "ship_class_name_" + Utils.WriteEnum(shipClass);
    public static string GetLocalizationKeyPlural(ShipClass shipClass) => "ship_class_name_plural_" + Utils.WriteEnum(shipClass);
}
