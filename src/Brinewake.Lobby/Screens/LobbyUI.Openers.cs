namespace Brinewake.Lobby.Screens;

/// <summary>The part with methods that open screens and dialogs. Parameters are set before the screen is selected.</summary>
public sealed partial class LobbyUI
{
    [Shared("never changes")] static readonly string[] saleAnnouncements = ["weekend_sale", "first_purchase_multiplier", "first_purchase_bonus"];

    static ShipData? CurrentShip => UserProfile.Instance.GetCurrentShip();

    public void SetScreenForTutor(LobbyScreen screen) => SelectScreen(screen);

    public void OpenEquipmentScreen(EquipmentScreen.EquipmentSettings? settings = null)
    {
        EquipmentScreen.Settings = settings ?? new();
        SelectScreen(LobbyScreen.Equipment);
    }

    /// <param name="shipyardSlot">The slot whose ship is replaced, or -1 for an additional ship.</param>
    public void OpenShipScreen(int shipyardSlot, string selectedTemplateId = "")
    {
        // A ship on trial cannot be replaced, because it will be returned.
        if (UserProfile.Instance.GetShip(shipyardSlot) is { } replaced && UserProfile.IsShipTrial(replaced.id))
            shipyardSlot = SetShipInSlotRequest.EmptySlot;
        ShipChangeScreen.Settings = new() { shipyardSlot = shipyardSlot, selectedTemplateId = selectedTemplateId };
        SelectScreen(LobbyScreen.Ship);
    }

    public void OpenUpgradeShipScreen(string shipTemplate)
    {
        ShipUpgradeScreen.Settings = new() { shipTemplate = shipTemplate };
        SelectScreen(LobbyScreen.ShipUpgrade);
    }

    public void OpenUpgradeShipScreen(ShipData shipData)
    {
        EquipmentPreviewScreen.Settings = new() { shipData = shipData };
        SelectScreen(LobbyScreen.EquipmentPreview);
    }

    public void OpenShipOfferScreen(OfferDialog.Source source, bool isCloseCurrent)
    {
        AbstractOfferScreen.settings = new() { source = source };
        if (isCloseCurrent) CloseCurrentAndOpen(LobbyScreen.ShipOffer);
        else SelectScreen(LobbyScreen.ShipOffer);
    }

    public void OpenCampaignRegion(Action? callback)
    {
        if (SelectScreen(LobbyScreen.Campaign, callback)) audioPlayer?.PauseBaseMusicAndAmbient();
    }

    public void TryToOpenCampaignList() => OpenCampaignRegion(null);

    public void OpenCampaignBriefing(bool playAnimations, string templateId)
    {
        CampaignBriefingScreen.Settings = new() { playAnimations = playAnimations, templateId = templateId };
        SelectScreen(LobbyScreen.CampaignBriefing);
    }

    /// <summary>Opens the equipment screen instead if the ship is not ready for battle, except while opponents are still predefined.</summary>
    public void OpenBriefing(bool playAnimations)
    {
        if (CurrentShip is not { } ship || ship.NeedRepair()) return;
        if (UserProfile.IsPredefinedEnemiesCompleted() && !IsReady(ship))
        {
            OpenEquipmentScreen();
            return;
        }
        BriefingScreen.BriefingSettings = new() { playAnimations = playAnimations };
        SelectScreen(LobbyScreen.Briefing);
    }

    public void OpenFindEnemy()
    {
        if (!UserProfile.IsPredefinedEnemiesCompleted()) OpenBriefing(true);
        else if (CurrentShip is not { } ship || ship.NeedRepair()) return;
        else if (IsReady(ship)) SelectScreen(LobbyScreen.FindEnemy);
        else OpenEquipmentScreen();
    }

    static bool IsReady(ShipData ship) => new Ship(ship, false, UserProfile.Instance).ReadyToBattle();

    public void OpenGearScreen() => SelectScreen(LobbyScreen.ShipGear);

    /// <summary>Opens the place where a task can be done.</summary>
    public void OpenMissionScreen(MissionTargetScreen target)
    {
        switch (target)
        {
            case MissionTargetScreen.Lobby: SelectScreen(LobbyScreen.Home); break;
            case MissionTargetScreen.Equipment or MissionTargetScreen.ShipUpgrade: OpenEquipmentScreen(); break;
            case MissionTargetScreen.Skirmish: DialogController.OpenSkirmish(); break;
            case MissionTargetScreen.Campaign: OpenCampaignRegion(null); break;
            case MissionTargetScreen.Ship: OpenShipScreen(UserProfile.Instance.GetSelectedShipyardSlot()); break;
        }
    }

    // ---- dialogs

    public void OpenSkirmish() => DialogController.OpenSkirmish();
    public void OpenCampaignList() => DialogController.OpenDialog(new(Dialog.Campaign));
    public void OpenGameModes() => DialogController.OpenDialog(new(Dialog.GameModes));

    /// <summary>Does nothing unless such a sale is running.</summary>
    public void OpenSaleAnnouncement(int kind)
    {
        var id = saleAnnouncements.ElementAtOrDefault(kind) ?? "";
        if (salesController?.ActiveSales.Find(sale => sale.Template.announcementId == id) is { } sale)
            DialogController.OpenDialog(new(Dialog.SaleAnnouncement, sale));
    }

    /// <summary>
    /// Shows the rewards of a new level and closes whatever is open. This waits while a screen or dialog is being opened. Afterwards the tasks return,
    /// since the player may have more of them to collect.
    /// </summary>
    public void CheckLevelUp()
    {
        if (!UserProfile.isPlayerLevelUp || ScreenChanging || DialogController.DialogChanging) return;
        modalWindow.Decline();
        if (CurrentScreen == LobbyScreen.Home && DialogController.CurrentDialog is MissionsDialog { IsClosing: false } tasks)
            SetLastDialog(Dialog.DailyTasks, new MissionsDialog.Settings(tasks.CurrentSectionType));
        DialogController.OpenInstead(new(Dialog.GloryRoad, true));
        TryLoadLastDialog();
    }
}
