/*
 * Counts down one ship's repair and closes itself when the repair is over. Show fills the window
 * and swaps it in for the elements it hides, and OnFrame then watches the ship until it needs no
 * repair. Payment and advertisement both ask the server for an instant repair and meet in
 * OnRepaired. A finished repair leads to End, which closes the window and runs the caller's
 * callback, while Close alone drops that callback.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>Shows how long the repair of the current ship takes, and offers ways to finish it at once.</summary>
public sealed class RepairShipWindow : Component
{
    WaitingScreen waitingScreen = null!;
    AdsService? adsService;
    Action? onRepairComplete;
    ShipData? shipData;
    long secondsLeft;
    int price;

    public required Text repairTime;
    public required ButtonWithPrice repairButton;
    public required Button repairAdsButton;
    /// <summary>Elements hidden during the repair.</summary>
    public SceneObject[] UIToHide = [];
    /// <summary>Elements shown in their place.</summary>
    public SceneObject[] UIToShow = [];

    void Construct(WaitingScreen waitingScreen, AdsService? adsService) => (this.waitingScreen, this.adsService) = (waitingScreen, adsService);

    public void Show(ShipData shipData, Action? onRepairComplete = null)
    {
        (this.shipData, this.onRepairComplete) = (shipData, onRepairComplete);
        repairButton.Init(OnInstantRepairClick, "", "Instant ship repair");
        UpdateTimeAndPrice();
        Open(true);
        UpdateAdsButtons();
    }

    public void Close()
    {
        (shipData, onRepairComplete) = (null, null);
        Open(false);
    }

    void Open(bool value)
    {
        foreach (var hidden in UIToHide) hidden.Active = !value;
        foreach (var shown in UIToShow) shown.Active = value;
        Object.Active = value;
    }

    protected override void OnFrame(float seconds)
    {
        // A missing ship ends the window too, since null is not true. Text and price are renewed
        // only when the number of seconds left has changed.
        if (shipData?.NeedRepair() != true) End();
        else if (Utils.GetTimeLeft(shipData.repairTime) != secondsLeft) UpdateTimeAndPrice();
    }

    void End()
    {
        // Close clears the callback, so it is copied first. It runs last, so that it may call Show
        // again without Close wiping the new ship.
        var complete = onRepairComplete;
        Close();
        complete?.Invoke();
    }

    void UpdateTimeAndPrice()
    {
        secondsLeft = Utils.GetTimeLeft(shipData!.repairTime);
        repairTime.Value = Utils.FormatTime(secondsLeft);
        repairButton.ResetData();
        price = Utils.CalculatePriceForInstantOperationEnd(secondsLeft, (float)shipData.template.repairTime.TotalSeconds,
            shipData.template.repairCostHard);
        repairButton.AddCurrency(RewardItemType.Hard, price);
    }

    void OnInstantRepairClick()
    {
        if (!repairButton.ChargePrice()) return;
        waitingScreen.Enable();
        ServerConnection.InstantRepairShip(shipData!.id, false, OnRepaired, price);
    }

    /// <summary>Closes the waiting screen only where this window has opened it; otherwise it may belong to something else.</summary>
    void OnRepaired()
    {
        if (waitingScreen.Exists()) waitingScreen.Disable();
        // OnFrame may have noticed the end of the repair first and cleared shipData; End must not
        // run again then.
        if (this.Exists() && shipData != null) End();
    }

    // ---- repairing for an advertisement

    void UpdateAdsButtons()
    {
        var ads = UserProfile.Instance.adsData;
        // A count of 0 needs the restock time to be over, later ones only need to be under the
        // limit: with a limit of 3, counts 1 and 2 pass at once, 0 asks RestockTimeEnds, and 3
        // fails.
        var isAvailable = ads.repairShipAdsUsed < GameParameters.repairShipAdsViewLimit
            && (ads.repairShipAdsUsed != 0 || ads.RestockTimeEnds(AdsData.RepairShipId));
        repairAdsButton.Interactable = repairAdsButton.Object.Active = isAvailable && adsService is { RewardedVideoReady: true };
    }

    public void OnAdsRepairClick()
    {
        repairAdsButton.Interactable = false;
        waitingScreen.Enable();
        // The repair may finish during the advertisement, which clears shipData.
        var ship = shipData!.id;
        adsService!.ShowRewardedAds(AdsData.RepairShipId, () => ServerConnection.InstantRepairShip(ship, true, OnAdsRepaired),
            OnNoAdvertisement, OnNoAdvertisement);
    }

    void OnNoAdvertisement()
    {
        waitingScreen.Disable();
        UpdateAdsButtons();
    }

    void OnAdsRepaired()
    {
        var ads = UserProfile.Instance.adsData;
        // Counted before OnRepaired, whose callback may open the window again and so read the
        // count in UpdateAdsButtons.
        ads.IncreaseAdsUsed(AdsData.RepairShipId, ref ads.repairShipAdsUsed, GameParameters.repairShipAdsViewLimit,
            (int)GameParameters.repairShipAdsCooldown.TotalSeconds);
        OnRepaired();
    }
}
