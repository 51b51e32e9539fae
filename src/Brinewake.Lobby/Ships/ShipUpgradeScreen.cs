/*
 * Lets the player choose a hull upgrade for the kind of ship named in Settings, see it on the
 * model and buy it for gems. Init fills the card and the info panel; once the model has loaded,
 * OnShipLoaded makes the buttons and selects one. SelectUpgrade moves the selection and the decor
 * shown for it, and ShowState sets the status and the price. BuyUpgrade charges, waits for the
 * server and records the upgrade in the profile before the display is refreshed. Settings has to
 * name the template before Init.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>The screen for the hull upgrades of one kind of ship. Each unlocks certain cells.</summary>
public sealed partial class ShipUpgradeScreen
{
    public enum UpgradeType { None, Front, Middle, Back, Mixed }

    SelectUpgradeButton? selectedUpgradeButton;

    public required SceneObject upgradeButtonsHolder, upgradePanel;
    public required Template<SelectUpgradeButton> upgradeButtonPrefab;
    public required RewardCardContainer shipContainer;
    public required InventoryEquipmentCard shipCard;
    public required ShipSwapInfo shipInfo;
    public required ChangedNumbers numbers;
    public required LocalizationKey upgradeName, upgradeDescription, upgradeStatus;
    public required Text upgradeBonus;
    public required ButtonWithPrice upgradeButton;

    static ProfileData Profile => UserProfile.Instance;
    /// <summary>
    /// Looked up on each access, so it follows Settings if these change; code that waits for a
    /// reply has to keep its own reference.
    /// </summary>
    static ShipTemplate ShipTemplate => ShipTemplateList.Get(Settings.shipTemplate);
    protected override ICollection<int>? Upgrades => Profile.GetShipUpgrades(ShipTemplate.id);
    protected override Ship MakeShip() => new(new ShipData(ShipTemplate.id), false, Profile);

    public override void Init(Action onInitComplete, bool preload)
    {
        shipCard.Configure(new ShipData(ShipTemplate.id), shipContainer);
        shipInfo.Setup(MakeShip());
        upgradeButton.Init(BuyUpgrade, "", "ship upgrade");
        // Stays hidden until an upgrade is selected, and so for good if the ship has none.
        upgradePanel.Active = false;
        base.Init(onInitComplete, preload);
    }

    protected override void OnCreated() => this.Listen(GlobalEvents.DataChanged, upgradeButton.LookPayable);

    protected override void OnShipLoaded()
    {
        upgradeButtonsHolder.DestroyChildren();
        // The former selection refers to a button that has just been destroyed, and SelectUpgrade
        // would try to deselect it.
        selectedUpgradeButton = null;
        var buttons = new List<SelectUpgradeButton>();
        // Upgrades are numbered from 1 up to and including the maximum.
        for (var upgrade = 1; upgrade <= ShipTemplate.MaxUpgradeLevel; upgrade++)
        {
            var button = upgradeButtonPrefab.Copy(upgradeButtonsHolder);
            button.Object.Name = $"upgrade_{upgrade}";
            button.Init(upgrade);
            button.MarkAsBought(Profile.HasShipUpgrade(ShipTemplate.id, upgrade));
            button.Deselect();
            button.onSelected += SelectUpgrade;
            buttons.Add(button);
        }
        View.Grid.ShowUpgradeSlots();
        // Starts with the first upgrade not yet bought, else with the last: if 1 and 2 of 4 are
        // bought, 3 is selected, and if all are bought, 4.
        if (buttons.Count > 0) SelectUpgrade(buttons.Find(button => !Profile.HasShipUpgrade(ShipTemplate.id, button.Upgrade)) ?? buttons[^1]);
    }

    void SelectUpgrade(SelectUpgradeButton button)
    {
        if (selectedUpgradeButton is { } former)
        {
            former.Deselect();
            // The decor of a bought upgrade belongs to the ship and stays; that of any other was
            // only a preview.
            if (!Profile.HasShipUpgrade(ShipTemplate.id, former.Upgrade)) CurrentShipObject!.HideUpgradeDecor(former.Upgrade);
        }
        selectedUpgradeButton = button;
        button.Select();
        upgradePanel.Active = true;
        upgradeName.Localize(button.Upgrade.ToRoman());
        var place = CalcUpgradeType(ShipTemplate, button.Upgrade);
        // The enumeration's name becomes part of the text key, so Front leads to
        // "ship_upgrade_descr_front". Renaming a value would break the lookup.
        upgradeDescription.SetTextId($"ship_upgrade_descr_{place}".ToLowerInvariant());
        var (places, load) =
            (ShipTemplate.slots.Count(slot => slot.requiredUpgrade == button.Upgrade), ShipTemplate.GetWeightUpgradeBonus(button.Upgrade));
        // An upgrade that unlocks no cells gets a text that mentions only the added load.
        if (places > 0) upgradeBonus.Show("ship_upgrade_bonus", places, load);
        else upgradeBonus.Show("ship_upgrade_bonus_load", load);
        ShowState();
        CurrentShipObject!.ShowUpgradeDecor(button.Upgrade);
        View.Grid.HighlightUpgradeSlots(button.Upgrade);
    }

    void ShowState()
    {
        var upgrade = selectedUpgradeButton!.Upgrade;
        var isBought = Profile.HasShipUpgrade(ShipTemplate.id, upgrade);
        upgradeStatus.SetTextId(isBought ? "ship_upgrade_bought" : "ship_upgrade_available");
        upgradeButton.Object.Active = !isBought;
        // The button is shared by the upgrades, so the price of the former selection has to go
        // before the next is added.
        upgradeButton.ResetData();
        upgradeButton.AddCurrency(RewardItemType.Hard, ShipTemplate.GetUpgradeCost(upgrade));
        upgradeButton.LookPayable();
    }

    /// <summary>Where on the deck the upgrade's cells are. Rows are counted from the side that faces the enemy.</summary>
    public static UpgradeType CalcUpgradeType(ShipTemplate template, int upgrade)
    {
        // The lowest x in use counts as the front and the highest as the back. If x runs from 0 to
        // 4, cells at 0 and 0 give Front, cells at 0 and 2 give Mixed, and an upgrade without
        // cells gives None. If there is just one row, it is Front, because the minimum is tested
        // first.
        var (min, max) = template.CalcUsedGridLimits(null);
        var places = template.slots.Where(slot => slot.requiredUpgrade == upgrade)
            .Select(slot => slot.coords.x == min.x ? UpgradeType.Front : slot.coords.x == max.x ? UpgradeType.Back : UpgradeType.Middle)
            .Distinct().ToArray();
        return places.Length switch { 0 => UpgradeType.None, 1 => places[0], _ => UpgradeType.Mixed };
    }

    void BuyUpgrade()
    {
        // Both are kept for the reply, since the selection can change before it arrives.
        var (template, button) = (ShipTemplate, selectedUpgradeButton!);
        if (!upgradeButton.ChargePrice()) return;
        WaitingScreen.Enable();
        ServerConnection.UpgradeShip(template.id, button.Upgrade, () =>
        {
            // Comes before the test for the screen, so the profile is updated even if the screen
            // has been closed. MakeShip and ShowState below also rely on it.
            Profile.AddShipUpgrade(template.id, button.Upgrade);
            WaitingScreen.Disable();
            LobbyEventManager.SendEvent(LobbyEvents.ShipUpgraded);
            if (!this.Exists()) return;
            button.MarkAsBought(true);
            View.Grid.ActivateUpgradeSlot(button.Upgrade);
            CurrentShipObject!.ShowNewUpgrade(button.Upgrade);
            numbers.Show(() => shipInfo.Setup(MakeShip()));
            // Reads the current selection, which need not be the upgrade that has just been
            // bought.
            ShowState();
        });
    }
}
