/*
 * Describes one campaign battle as a table row and decides which ships it admits. ReadData needs
 * map, region and waypoint to be filled already and settles the class restriction, which a row
 * either reads itself or copies from an earlier row through TakeRestrictions. Waypoint 0 of a
 * region therefore has to be loaded before the region's other rows. CompareTo orders battles by
 * map, region and waypoint.
 */
namespace Brinewake.Core.Campaign;

/// <summary>One battle of the campaign, identified by map, region and waypoint.</summary>
public sealed class CampaignTemplate : AbstractTemplate, IComparable<CampaignTemplate>
{
    [Needed("map")] public int mapIndex;
    [Needed("region")] public int regionIndex;
    [Needed("waypoint")] public int wayPoint;
    [Column("reward_point")] public string rewardPoint = "";
    [Needed("type")] public CampaignType type;
    [Needed("reward_point_lootbox_icon")] public string rewardPointLootboxIcon = "";
    [Needed("equipment_template_id")] public string equipmentTemplateId = "";
    [Needed("reward")] public string rewardId = "";
    [Column("name")] public string nameId = "";
    [Column("icon")] public string icon = "";
    /// <summary>The smallest ship class that may take part.</summary>
    public ShipClass shipClassRestrictions;

    public bool HasShipRestrictions { get; private set; }

    /// <summary>The first row of a map or region sets the restriction for all rows that follow in it.</summary>
    public override void ReadData(IReadOnlyDictionary<string, string> row)
    {
        // Row (1, 2, 3) copies from (1, 2, 0), which copies from (1, 0, 0) if it has no
        // ship_class_restrictions of its own. Row (1, 0, 0) without one stays unrestricted. A
        // value in a row whose waypoint is not 0 is not read.
        if (wayPoint != 0) TakeRestrictions(regionIndex);
        else if (row.ContainsKey("ship_class_restrictions"))
            HasShipRestrictions = Utils.ReadEnum(row, "ship_class_restrictions", ref shipClassRestrictions);
        else if (regionIndex != 0) TakeRestrictions(0);
    }

    void TakeRestrictions(int region)
    {
        var first = CampaignTemplateList.GetTemplateByParameters(mapIndex, region, 0)
            ?? throw new BadDataException($"Waypoint 0 of region {region} on map {mapIndex} must stand before '{id}'")
            {
                NeedsRowsAbove = true,
            };
        (HasShipRestrictions, shipClassRestrictions) = (first.HasShipRestrictions, first.shipClassRestrictions);
    }

    /// <summary>As part of a sentence, in small letters. German nouns keep their capital.</summary>
    public string NameOfSmallestClass
    {
        get
        {
            var name = Localization.Instance.Get(ShipClassHelper.GetLocalizationKey(shipClassRestrictions));
            return Localization.Instance.CurrentLanguage == GameLanguage.German ? name : name.ToLowerInvariant();
        }
    }

    /// <summary>
    /// Without a restriction even a null ship is admitted; with one, the comparison with null is
    /// false. The test relies on ShipClass values rising with size.
    /// </summary>
    public bool Admits(ShipTemplate? ship) => !HasShipRestrictions || ship?.shipClass >= shipClassRestrictions;

    public int CompareTo(CampaignTemplate? other) =>
        (mapIndex, regionIndex, wayPoint).CompareTo((other!.mapIndex, other.regionIndex, other.wayPoint));
    public string GetName() => type == CampaignType.Enemy ? "campaign_regular_enemy" : nameId + "_name";
    public string GetIconName() => icon.Length > 0 && type == CampaignType.SuperBoss ? icon + "_portrait" : icon;
    public string GetDataForTable() =>
        string.Join('\t', id, mapIndex, regionIndex, wayPoint, rewardPoint, Utils.WriteEnum(type), rewardId, equipmentTemplateId, nameId, icon);
}
