namespace Brinewake.Program.Checks.Tables;

/// <summary>All rows that are shown to the player with a name, a description and an icon.</summary>
static class ShownThings
{
    public static IEnumerable<(string Table, IEnumerable<AbstractTemplate> Rows)> All =>
    [
        ("WeaponTemplateList", WeaponTemplateList.Iterator),
        ("CrewTemplateList", CrewTemplateList.AllFiltered(row => row.type != CrewType.Captain)),
        ("UtilityEquipmentTemplateList", UtilityEquipmentTemplateList.Iterator),
        ("ShipTemplateList", ShipTemplateList.Iterator),
        ("CaptainTemplateList", CaptainTemplateList.Iterator),
        ("BoosterTemplateList", BoosterTemplateList.Iterator),
        ("ShipGear", ShipGearList.Iterator),
    ];
}
