namespace Brinewake.Lobby.Raids;

/// <summary>What a ship is good at, and how much of that its damage has left.</summary>
public class RaidShipCard : Component
{
    public enum PowerMode { Simple, Bar }

    static readonly PerWorld<Largest> largest = new();
    readonly List<ShipAmuletMarker> amuletMarkers = [];

    public Image? shipIcon;
    public ShipCardCaptainSlot? captainSlot;
    public PowerMode powerMode;
    public SceneObject? highlight, powerBarContainer, powerSimpleContainer;
    public Text? shipPower;
    public Bar? shipPowerBarFill;
    public Bar? cannonRatingBarFill, shootingRatingBarFill, boardingRatingBarFill, defenseRatingBarFill;
    public Bar? shipHealthRatingBarFill;
    /// <summary>Over the full ones, for ships that can be damaged.</summary>
    public Bar? cannonRatingBarFillActual, shootingRatingBarFillActual, boardingRatingBarFillActual, defenseRatingBarFillActual, shipHealthRatingBarFillActual;
    public Template<ShipAmuletMarker>? amuletMarkerTemplate;
    public SceneObject? amuletMarkersContainer;

    protected RaidShipData ShipData { get; private set; } = null!;

    public virtual void Init(RaidShipData ship)
    {
        ShipData = ship;
        if (shipIcon != null) ResourcesManager.ItemsIconsFactory.GetIconAsync(ShipTemplateList.Get(ship.shipTemplateId), sprite => { if (this.Exists() && ShipData == ship) shipIcon.Sprite = sprite; });
        Highlight(false);
        UpdateShipStats();
    }

    public void Highlight(bool on)
    {
        if (highlight != null) highlight.Active = on;
    }

    public virtual void UpdateShipStats()
    {
        var items = ShipData.equipment.ConvertAll(item => (row: (AbstractEquipmentTemplate)Utils.GetTemplateById(item.itemTemplateId), item.healthRatio));
        var total = items.Sum(item => item.row.battleRating.Sum());
        if (total == 0) total = 1;
        Bar?[] full = [cannonRatingBarFill, shootingRatingBarFill, boardingRatingBarFill, defenseRatingBarFill];
        Bar?[] actual = [cannonRatingBarFillActual, shootingRatingBarFillActual, boardingRatingBarFillActual, defenseRatingBarFillActual];
        for (var kind = 0; kind < full.Length; kind++)
        {
            Show(full[kind], items.Sum(item => item.row.battleRating[kind]) / total);
            Show(actual[kind], items.Sum(item => item.row.battleRating[kind] * item.healthRatio) / total);
        }
        var health = ShipTemplateList.Get(ShipData.shipTemplateId).health.valueTo / largest.Value.Health;
        Show(shipHealthRatingBarFill, health);
        Show(shipHealthRatingBarFillActual, health * ShipData.healthRatio);
        ShowPower();
        UpdateAmuletsList();
        captainSlot?.Setup(ShipData.captainTemplateId);
    }

    static void Show(Bar? bar, float value)
    {
        if (bar != null) bar.Value = value;
    }

    void ShowPower()
    {
        var full = ShipData.CalcPower(false);
        if (powerBarContainer != null) powerBarContainer.Active = powerMode == PowerMode.Bar;
        if (powerSimpleContainer != null) powerSimpleContainer.Active = powerMode == PowerMode.Simple;
        if (powerMode == PowerMode.Simple)
        {
            if (shipPower != null) shipPower.Value = $"{full}";
            return;
        }
        var actual = ShipData.IsDestroyed() ? 0 : ShipData.CalcPower(true);
        if (shipPower != null) shipPower.Value = $"{actual.FormatNumber()}/{full.FormatNumber()}";
        Show(shipPowerBarFill, full == 0 ? 0 : actual / (float)full);
    }

    void UpdateAmuletsList()
    {
        if (amuletMarkersContainer != null && amuletMarkerTemplate is { } template)
            AmuletsList.Show(UserProfile.RaidManager?.GetShipAmulets(ShipData.uniqueId) ?? [], amuletMarkers, template, amuletMarkersContainer);
    }

    sealed class Largest
    {
        public readonly float Health = ShipTemplateList.Iterator.Max(ship => ship.health.valueTo);
    }
}
