/*
 * Decides when deck edits reach the profile and the server, and where the player goes afterwards.
 * WasShipChanged compares the working copy with the Saved record; if they differ, leaving or
 * switching ships asks first, while SAVE and the gear button write at once. Those paths must pass
 * MaySail before SendEquipmentToServer, and a refusal keeps the player on this screen. Leave sets
 * skipEquipmentCheck before it opens another screen, so that RequestDeactivation lets him go
 * without asking again.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>Saving the deck, or leaving without saving.</summary>
public sealed partial class EquipmentScreen
{
    /// <summary>The player's own deck, also while he looks at an example.</summary>
    Ship? Own => isHintActive ? playerShipBackup : ship;

    /// <summary>
    /// Without a ship the answer is false, so code that got true may use Own without a null check.
    /// </summary>
    bool WasShipChanged() => Own?.Slots.Exists(WasSlotChanged) == true;

    /// <summary>Whether the items based in this slot differ from the saved ones.</summary>
    static bool WasSlotChanged(Slot slot)
    {
        // Both sides are sorted, so order does not matter but number does: stored "b", "a" equals
        // "a", "b" on deck, while "a", "a" differs from a single "a". Items are counted only in
        // their base slot, and layers are not compared.
        var stored = Saved.GetSlot(slot.coords).EquipmentId.OfType<string>().Order();
        return !stored.SequenceEqual(slot.Equipment.OfType<AbstractEquipment>().Where(item => item.BaseSlot == slot)
            .Select(item => item.TemplateId).Order());
    }

    public void SaveShipEquipment()
    {
        if (!MaySail()) return;
        if (WasShipChanged()) SendEquipmentToServer();
        if (Settings.backToSkirmish) LobbyUI.SetLastDialog(Dialog.Skirmish, null);
        LobbyUI.Instance.OpenPreviousScreen();
    }

    /// <summary>The player cannot be asked any more. A deck that he could not save himself is dropped.</summary>
    void SaveBeforeEnd()
    {
        if (!skipEquipmentCheck && saveButton.Interactable && WasShipChanged() && Own!.ReadyToBattle()) SendEquipmentToServer();
    }

    /// <summary>
    /// A weight equal to MaxWeight still passes. Each refusal shows its own reason, so callers only
    /// have to stop when they get false.
    /// </summary>
    bool MaySail()
    {
        if (ship!.EquipmentWeight > ship.MaxWeight)
        {
            // A second click on the button must not close the warning, which stands elsewhere.
            popupHintWindow.FastHide();
            popupHintWindow.Show("overweight", weightPanelForPopUp, Align.Center);
            popupHintWindow.SetAutohide(overweightPopupCloseDelay);
            return false;
        }
        if (ship.IsAnySailorOnBoard() || !GameParameters.cannonCrewRequired) return true;
        PopupFadeMessage.Show("ship_needs_crew");
        return false;
    }

    /// <summary>
    /// Clears and refills the saved record slot by slot, then sends the map made from that same
    /// record. An item that covers several cells is written once, from its base slot.
    /// </summary>
    void SendEquipmentToServer()
    {
        var saved = Saved;
        foreach (var slot in Own!.Slots)
        {
            var record = saved.GetSlot(slot.coords);
            record.ClearEquipment();
            foreach (var item in slot.Equipment.OfType<AbstractEquipment>().Where(item => item.BaseSlot == slot))
                record.SetEquipment(item.Data, item.Layer);
        }
        ServerConnection.EquipNewItems(saved.id, Utils.ClientEquipmentMapToServer(saved));
    }

    // ---- leaving

    public override bool RequestDeactivation()
    {
        // False keeps the screen open. Until the ship's model exists there is no leaving, and
        // while the example is shown the request only brings back the player's own deck.
        if (!ShipObject.Exists()) return false;
        if (isHintActive)
        {
            Run(HideHint());
            return false;
        }
        if (skipEquipmentCheck || !WasShipChanged()) return true;
        // Read now, because the answer to the dialog comes later and both buttons must lead to the
        // screen that was wanted at this moment.
        var wanted = LobbyUI.Instance.CurrentScreen;
        ModalWindow.ShowAskForSaveEquipment(() => SaveAnd(() => Leave(wanted)), () => DontSaveEquipmentAndClose(wanted));
        return false;
    }

    /// <summary>
    /// If MaySail refuses, next does not run: the question is gone, but the player stays with his
    /// unsaved deck.
    /// </summary>
    void SaveAnd(Action next)
    {
        ModalWindow.Close();
        if (!MaySail()) return;
        SendEquipmentToServer();
        next();
    }

    public void DontSaveEquipmentAndClose() => DontSaveEquipmentAndClose(LobbyUI.Instance.CurrentScreen);

    void DontSaveEquipmentAndClose(LobbyScreen screen)
    {
        ModalWindow.Close();
        Leave(screen);
    }

    void Leave(LobbyScreen screen)
    {
        // Must come before the calls below, which would otherwise lead to the same question again.
        // Activate clears the flag.
        skipEquipmentCheck = true;
        if (screen == LobbyScreen.ShipUpgrade) LobbyUI.Instance.OpenUpgradeShipScreen(ship!.Data.templateId);
        else if (screen == LobbyScreen.Ship && !UserProfile.IsShipTrial(Settings.shipId)) OpenCatalogue();
        else LobbyUI.Instance.OpenPreviousScreen();
    }

    static void OpenCatalogue() => LobbyUI.Instance.OpenShipScreen(Profile.GetShipyardSlotByShipId(Settings.shipId));

    public void OnOpenShipsClick()
    {
        if (UserProfile.IsShipTrial(Settings.shipId)) World.Log.Warn("Попытка зайти на экран смены кораблей с триальным кораблём");
        else if (!isHintActive) OpenCatalogue();
    }

    public void OnShipUpgradeClick()
    {
        if (ship != null) LobbyUI.Instance.OpenUpgradeShipScreen(ship.Data.templateId);
    }

    /// <summary>Gear belongs to the current ship, so the deck is saved first.</summary>
    public void OnOpenGearClick()
    {
        if (!ShipObject.Exists()) return;
        if (!skipEquipmentCheck && WasShipChanged())
        {
            if (!MaySail()) return;
            SendEquipmentToServer();
        }
        MakeCurrent(Settings.shipId);
        LobbyUI.Instance.SelectScreen(LobbyScreen.ShipGear);
    }

    static void MakeCurrent(string shipId)
    {
        // Spares the server a call when the ship is already current.
        if (Profile.activeShip == shipId) return;
        Profile.SetActiveShip(shipId);
        ServerConnection.SetCurrentShip(shipId);
    }

    // ---- previous and next ship

    public void ChangeShip(bool next)
    {
        if (!isShipLoaded || isHintActive) return;
        if (WasShipChanged())
        {
            ModalWindow.ShowAskForSaveEquipment(() => SaveAnd(() => ShowNeighbour(next)), () =>
            {
                ModalWindow.Close();
                ShowNeighbour(next);
            });
            return;
        }
        ShowNeighbour(next);
    }

    void ShowNeighbour(bool next)
    {
        ShipObject!.BreakEquipmentLoad();
        // The new id has to be in Settings before the event is sent: InitPlayerShip answers it by
        // reading Saved, which looks up Settings.shipId.
        Settings = Settings with { shipId = GetShipId(Profile.GetShipyardSlotByShipId(Settings.shipId), next) };
        MakeCurrent(Settings.shipId);
        LobbyEventManager.SendEvent(LobbyEvents.NewShipEquipped);
    }

    /// <summary>The next ship in the shipyard, skipping empty slots and starting again at the end.</summary>
    static string GetShipId(int currentIndex, bool next)
    {
        var places = Profile.shipyard;
        // Going back adds Length - 1, which keeps the index from turning negative: with 5 places,
        // back from 0 gives 4 % 5 = 4, and forward from 4 gives 5 % 5 = 0. The loop ends only at a
        // filled place, so there must be one; a lone ship finds itself.
        do currentIndex = (currentIndex + (next ? 1 : places.Length - 1)) % places.Length;
        while (string.IsNullOrEmpty(places[currentIndex]));
        return places[currentIndex]!;
    }
}
