/*
 * Shows the weight and power of a ship and refreshes them whenever the ship reports a change. Init
 * has to come first, since OnStatChanged needs a ship.
 */
namespace Brinewake.Lobby.Developers.BuildEditing;

/// <summary>The ship's weight and her matchmaking power.</summary>
public sealed class BuildStats : Component
{
    static readonly Colour overweight = new(255, 0, 0);

    Ship? ship;
    /// <summary>
    /// Holds the caller's collection and not a copy, so later changes to it show at the next
    /// refresh.
    /// </summary>
    ICollection<int> upgrades = [];
    CaptainInfo? captain;
    IReadOnlyDictionary<string, ItemUpgradeInfo> itemsUpgrades = new Dictionary<string, ItemUpgradeInfo>();

    public required Text weightValue, maxWeightValue, powerValue;

    public void Init(Ship ship, ICollection<int> upgrades, string captainId, int captainLevel,
        IReadOnlyDictionary<string, ItemUpgradeInfo> itemsUpgrades)
    {
        (this.upgrades, this.itemsUpgrades) = (upgrades, itemsUpgrades);
        captain = captainId.Length == 0 ? null : new(captainId, captainLevel);
        ChangeShip(ship);
        OnStatChanged();
    }

    /// <summary>
    /// Leaves the old ship before joining the new one, or the old one would go on triggering
    /// refreshes. The values shown stay as they are until OnStatChanged runs.
    /// </summary>
    public void ChangeShip(Ship next)
    {
        ship?.onStatChanged -= OnStatChanged;
        ship = next;
        ship.onStatChanged += OnStatChanged;
    }

    public void SetItemUpgrades(IReadOnlyDictionary<string, ItemUpgradeInfo> next)
    {
        itemsUpgrades = next;
        OnStatChanged();
    }

    public void OnStatChanged()
    {
        (weightValue.Value, maxWeightValue.Value) = ($"{ship!.EquipmentWeight}", $"{ship.MaxWeight}");
        // A weight equal to the maximum is still allowed.
        weightValue.Colour = ship.EquipmentWeight > ship.MaxWeight ? overweight : Colour.White;
        powerValue.Value =
            $"{MMUtils.CalcBuildPower(ship.Data.templateId, upgrades, captain, ShipEquipmentModel.DeckOf(ship), itemsUpgrades, MMGamemode.Client)}";
    }

    protected override void OnDestroyed() => ship?.onStatChanged -= OnStatChanged;
}
