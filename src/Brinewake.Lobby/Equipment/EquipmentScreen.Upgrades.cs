/*
 * Handles a click on a locked cell: a tooltip offers the upgrade that the cell requires, while the
 * ship and the grid preview it. ShowUpgradeEquipmentGrid opens the offer, and ShowOffered stores
 * in the popup's HideCallback how to undo the preview. Buying charges the player first, then asks
 * the server, and OnShipUpgraded applies the result. The popup also serves other warnings, so a
 * leftover callback has to be run and cleared before a new offer.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>Offers hull upgrades at the cells that they unlock.</summary>
public sealed partial class EquipmentScreen
{
    /// <summary>
    /// The cell of the latest offer. It is kept after the popup closes, so that the next click can
    /// be compared with it.
    /// </summary>
    EquipmentSlot? offeredSlot;

    /// <summary>
    /// Invisible to the logic of the deck: it is only moved over the offered cell so that the
    /// tooltip has a target on the interface.
    /// </summary>
    public required Rect slotTargetDummy;

    void ShowUpgradeEquipmentGrid(object? cell)
    {
        // Undoes the previous preview even if the new cell has nothing to offer. Clearing the
        // callback keeps it from running a second time.
        popupHintWindow.HideCallback?.Invoke();
        popupHintWindow.HideCallback = null;
        if (isHintActive || cell is not EquipmentSlot { Data: { } data } slot || Profile.HasShipUpgrade(ship!.Data.templateId, data.requiredUpgrade))
            return;
        var (template, upgrade, texts) = (ship.Data.template, data.requiredUpgrade, Localization.Instance);
        var isOpen = UserProfile.HasFunction(Functions.ShipUpgrade);
        // Tells how many cells of this hull the upgrade unlocks and how much weight it adds.
        var bonus = string.Format(texts.Get("ship_upgrade_bonus"), template.slots.Count(one => one.requiredUpgrade == upgrade),
            template.GetWeightUpgradeBonus(upgrade));
        var title = isOpen ? string.Format(texts.Get("title_tips_equipment_grid_slot_upgrade"), upgrade.ToRoman()) : "";
        var description = isOpen ? string.Format(texts.Get("description_tips_equipment_grid_slot_upgrade"), upgrade.ToRoman()) + "\n\n" + bonus
            : string.Format(texts.Get("tips_ship_upgrade_blocked"), FunctionRestrictionsTemplateList.Get(Functions.ShipUpgrade).levelRequired);
        // All cells share the tooltip's target, but a click on another cell is not the second one.
        if (slot != offeredSlot) popupHintWindow.FastHide();
        offeredSlot = slot;
        PlaceDummy();
        popupHintWindow.Show(title, description, slotTargetDummy, isOpen ? () => BuyUpgradeEquipmentGrid(upgrade) : null,
            "", showButton: isOpen);
        // A second click on the same cell closes the tooltip instead of opening it, and then no
        // preview may be shown.
        if (!popupHintWindow.Object.Active) return;
        if (isOpen) popupHintWindow.SetupButton("label_button_buy", RewardItemType.Hard, template.GetUpgradeCost(upgrade));
        ShowOffered(upgrade);
    }

    void ShowOffered(int upgrade)
    {
        popupHintWindow.HideCallback = () => ResetUpgradeEquipmentGrid(upgrade);
        ShipObject!.ShowUpgradeDecor(upgrade);
        Grid.HighlightUpgradeSlots(upgrade);
    }

    void PlaceDummy()
    {
        // Goes from the cell's world position to the screen, and from there into the space of the
        // dummy's parent, in which Offset is measured.
        var seen = offeredSlot!.Object.FindAbove<Surface>()!.ToScreen(offeredSlot.Object.WorldPosition);
        var above = slotTargetDummy.Object.Parent!;
        var place = above.ToLocal(new(seen, 0));
        slotTargetDummy.Offset = new(place.X, place.Y);
    }

    /// <summary>
    /// Runs each frame, so the tooltip stays at its cell when the view moves.
    /// </summary>
    void FollowUpgradeSlot()
    {
        if (offeredSlot.Exists() && popupHintWindow.Object.InUse) PlaceDummy();
    }

    void BuyUpgradeEquipmentGrid(int upgrade)
    {
        var template = ship!.Data.template;
        if (!UserProfile.TryCharge(RewardItemType.Hard, template.GetUpgradeCost(upgrade), "Upgrade ship grid"))
        {
            var texts = Localization.Instance;
            // The same popup now explains the lack of money, so the button has to be set up anew
            // and the undo callback stored again.
            popupHintWindow.Show(texts.Get("title_resourse_tips_not_enough"), texts.Get("description_resourse_tips_not_enough_hard"), slotTargetDummy, () =>
            {
                popupHintWindow.Hide(false);
                DialogController.OpenShop(ShopCategory.Hard);
            }, "", showButton: true);
            popupHintWindow.SetupButton("go_to_shop_button", RewardItemType.Null, 0);
            ShowOffered(upgrade);
            return;
        }
        popupHintWindow.Hide(false);
        waitingScreen.Enable();
        ServerConnection.UpgradeShip(template.id, upgrade, () => OnShipUpgraded(template, upgrade));
    }

    void OnShipUpgraded(ShipTemplate template, int upgrade)
    {
        // The purchase is recorded and the waiting screen closed in any case; only the visible
        // changes below depend on this screen still existing and showing the same hull.
        Profile.AddShipUpgrade(template.id, upgrade);
        waitingScreen.Disable();
        LobbyEventManager.SendEvent(LobbyEvents.ShipUpgraded);
        if (!this.Exists() || ship!.Data.template != template) return;
        Grid.ActivateUpgradeSlot(upgrade);
        ShipObject!.ShowNewUpgrade(upgrade);
        Grid.ShowUpgradeSlots();
        ship.CalculateWeightBonus(Profile.GetShipUpgrades(template.id));
        UpdateShipInfo(ship);
    }

    void ResetUpgradeEquipmentGrid(int upgrade)
    {
        // Once the upgrade is owned its decor is no longer a preview and must stay.
        if (!this.Exists() || Profile.HasShipUpgrade(ship!.Data.templateId, upgrade)) return;
        Grid.ShowUpgradeSlots();
        ShipObject!.HideUpgradeDecor(upgrade);
    }
}
