/*
 * Shows any ship of a raid, an enemy's as well as the player's. Init stores the ship and requests
 * its icon; UpdateShipStats recalculates everything that depends on damage and can be called again
 * after each change. Most of the visual parts are optional.
 */
namespace Brinewake.Lobby.Raids;

/// <summary>Shows a ship's ratings and how much of its power is left after damage.</summary>
public class RaidShipCard : ShipRatingCard
{
    public enum PowerMode { Simple, Bar }

    public PowerMode powerMode;
    public SceneObject? powerBarContainer, powerSimpleContainer;
    public Bar? shipPowerBarFill;
    public Template<ShipAmuletMarker>? amuletMarkerTemplate;

    protected RaidShipData ShipData { get; private set; } = null!;

    public virtual void Init(RaidShipData ship)
    {
        ShipData = ship;
        // The icon arrives later. By then the card may be gone or show another ship, and a late
        // icon is dropped in both cases.
        if (shipIcon != null)
            ResourcesManager.ItemsIconsFactory.GetIconAsync(ShipTemplateList.Get(ship.shipTemplateId),
                sprite => { if (this.Exists() && ShipData == ship) shipIcon.Sprite = sprite; });
        Highlight(false);
        UpdateShipStats();
    }

    public virtual void UpdateShipStats()
    {
        var items = ShipData.equipment.ConvertAll(item => ((AbstractEquipmentTemplate)Utils.GetTemplateById(item.itemTemplateId), item.healthRatio));
        ShowRatings(items, ShipTemplateList.Get(ShipData.shipTemplateId), ShipData.healthRatio);
        ShowPower();
        // Without a raid manager the card shows no amulets.
        ShowAmulets(UserProfile.RaidManager?.GetShipAmulets(ShipData.uniqueId) ?? [], amuletMarkerTemplate);
        captainSlot?.Setup(ShipData.captainTemplateId);
    }

    void ShowPower()
    {
        var full = ShipData.CalcPower(false);
        powerBarContainer?.Active = powerMode == PowerMode.Bar;
        powerSimpleContainer?.Active = powerMode == PowerMode.Simple;
        if (powerMode == PowerMode.Simple)
        {
            shipPower?.Value = $"{full}";
            return;
        }
        // A destroyed ship counts as 0 without asking for its damaged power.
        var actual = ShipData.IsDestroyed() ? 0 : ShipData.CalcPower(true);
        shipPower?.Value = $"{actual.FormatNumber()} / {full.FormatNumber()}";
        // Power 300 of 400 fills the bar to 0.75. A ship with no power at all would divide by
        // zero, so its bar stays empty.
        shipPowerBarFill?.Value = full == 0 ? 0 : actual / (float)full;
    }
}
