/*
 * Lists the captains as cards and works on the chosen one for the selected ship. Init makes the
 * cards once, sorts them and selects one; each later change ends in Refresh, which sorts again and
 * redraws the info panel and the buttons from the profile. Seating changes the profile at once and
 * then tells the server, while hiring and training charge the price, wait for the server's answer
 * and finish in OnComplete.
 */
namespace Brinewake.Lobby.Fleet.Captains;

/// <summary>Who commands a ship, and who could: captains are hired, trained and seated here.</summary>
public sealed partial class CaptainUnlockDialog
{
    /// <summary>
    /// Kept in the order shown on screen, which RefreshList renews.
    /// </summary>
    readonly List<CaptainUnit> captains = [];
    LobbyLogic lobbyLogic = null!;
    WaitingScreen waitingScreen = null!;
    CaptainUnit activeCaptain = null!;
    Ship selectedShip = null!;

    public required Scroll captainsScroll;
    public required SceneObject captainsContainer;
    public required Template<CaptainUnit> captainUnitPrefab;
    public required CaptainInfoPanel captainInfo;
    public required ButtonWithPrice unlockButton, upgradeButton;
    public required SpriteSwitcher unlockButtonSwitcher, upgradeButtonSwitcher;
    public required LocalizationKey disableReason;
    public required Button seatButton;
    public required LocalizationKey seatText;
    public required UiAnimator upgradeAnimator, unlockAnimator;

    public override string OpenSound => "window_open";
    public override string CloseSound => "window_close";
    static ProfileData Profile => UserProfile.Instance;
    CaptainTemplate Active => activeCaptain.Template;
    string ShipId => selectedShip.Data.id;
    bool IsOnShip => Profile.GetShipByCaptain(Active.id)?.id == ShipId;

    void Construct(WaitingScreen waitingScreen, LobbyLogic lobbyLogic) => (this.waitingScreen, this.lobbyLogic) = (waitingScreen, lobbyLogic);

    public override void Init(object? obj, Action onInitComplete)
    {
        // The caller may name a ship in Settings; otherwise the lobby's current ship is taken.
        selectedShip = (obj as Settings)?.selectedShip ?? lobbyLogic.CurrentShip!;
        if (captains.Count == 0) CreateCards();
        RefreshList();
        // RefreshList has to come first, as the fallback is the first active card in its order.
        // With no active card, First throws.
        Select(captains.Find(card => card.Template.id == selectedShip.Data.captain) ?? captains.First(card => card.Object.Active));
        base.Init(obj, onInitComplete);
    }

    void CreateCards()
    {
        foreach (var template in CaptainTemplateList.Iterator.Where(template => !template.IsTemporary))
        {
            var card = captainUnitPrefab.Copy(captainsContainer);
            card.Init(template, OnCaptainClick);
            captains.Add(card);
        }
    }

    /// <summary>One's own first, then by the level that they ask for.</summary>
    void RefreshList()
    {
        // False sorts before true, so owned cards lead and those asking for level 0 come last in
        // their group: unowned captains asking for 0, 5 and 3 end up as 3, 5, 0. ToArray is needed
        // because the list is cleared before the result is put back.
        var order = captains.OrderBy(card => !card.IsOwned).ThenBy(card => card.Template.levelRequired == 0).ThenBy(card => card.Template.levelRequired).ToArray();
        captains.Clear();
        captains.AddRange(order);
        for (var i = 0; i < captains.Count; i++)
        {
            captains[i].Object.Index = i;
            captains[i].UpdateStatus(ShipId);
        }
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowCaptainMedals(true);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        // Takes back what ConfigureTopPanel switched on, so that the medals don't stay on the
        // panel after the dialog.
        TopDataPanel.ShowCaptainMedals(false);
    }

    // ---- choosing

    void OnCaptainClick(CaptainUnit card)
    {
        // A second click on the chosen card does the same as the seat button.
        if (card != activeCaptain) Select(card);
        else OnSeatClick();
    }

    void Select(CaptainUnit card)
    {
        // On the first choice there is no earlier card to release.
        if (activeCaptain.Exists()) activeCaptain.Select(false);
        activeCaptain = card;
        card.Select(true);
        captainsScroll.Reveal(card.Rect);
        Refresh();
    }

    void Refresh()
    {
        RefreshList();
        captainInfo.UpdateInfo(Active);
        UpdateBottomPanel();
    }

    public void OnSeatClick()
    {
        // An empty id takes the captain off the ship. Otherwise he must be owned and light enough,
        // and only the weight limit is explained to the player.
        if (IsOnShip) Seat("");
        else if (!activeCaptain.IsOwned) return;
        else if (Utils.WillCaptainFitOnShip(Active, selectedShip)) Seat(Active.id);
        else activeCaptain.ShowPopupOverweight();
    }

    void Seat(string captainId)
    {
        // The profile has to change before Refresh, which reads the seat from it. The server is
        // told without waiting for its answer.
        UserProfile.SetCaptain(ShipId, captainId);
        Refresh();
        ServerConnection.SetCaptain(ShipId, captainId);
        LobbyEventManager.SendEvent(LobbyEvents.CaptainChanged, captainId);
    }

    // ---- hiring and training

    void UpdateBottomPanel()
    {
        var level = Profile.GetCaptain(Active.id)?.upgradeLevel ?? 0;
        var isReached = Profile.level >= Active.levelRequired;
        // An empty reason means that a purchase is possible. An owned captain is stopped only by
        // his last level; one not owned is stopped by specialView first, then by the player's
        // level. A player at level 4 facing a captain who asks for 6 gets
        // captain_locked_button_level.
        var reason = level > 0 ? Active.FullyUpgraded(level) ? "captain_locked_button_max_level" : "" : Active.specialView ? "captain_locked_button_special" : isReached ? "" : "captain_locked_button_level";
        disableReason.Object.Active = reason.Length > 0;
        disableReason.SetTextId(reason);
        disableReason.Localize($"{Active.levelRequired}");
        (unlockButton.Object.Active, upgradeButton.Object.Active, seatButton.Object.Active) = (reason.Length == 0 && level == 0, reason.Length == 0 && level > 0, level > 0);
        seatText.SetTextId(IsOnShip ? "captain_take_off" : "captain_seat");
        // With a reason set, both purchase buttons are hidden and need no price.
        if (reason.Length > 0) return;
        var (button, look, action) = level > 0 ? (upgradeButton, upgradeButtonSwitcher, (Action)OnUpgradeCaptainClick) : (unlockButton, unlockButtonSwitcher, OnUnlockCaptainClick);
        button.Init(action, Active.id, level > 0 ? "Captain upgrade" : "Captain unlock");
        // The same button serves one captain after another, so the earlier price is cleared before
        // the new one is added.
        button.ResetData();
        // Level 0 leads to the price of level 1, so hiring and training share one price table.
        button.AddCurrency(RewardItemType.Soft, Active.UpgradeSoftPrice(level + 1));
        button.AddCurrency(RewardItemType.CaptainMedals, Active.UpgradeMedalPrice(level + 1));
        button.AddCurrency(RewardItemType.Fragment, Active.UpgradeFragmentPrice(level + 1), show: false);
        // Asked only after all three currencies are in, or the look would rest on part of the
        // price.
        look.SetActive(button.IsEnoughCurrency());
    }

    void OnUnlockCaptainClick()
    {
        if (Profile.level < Active.levelRequired) return;
        waitingScreen.EnableSneaky();
        unlockButton.ChargePrice();
        ServerConnection.UnlockCaptain(Active.id, () => OnComplete(LobbyEvents.CaptainUnlocked, unlockAnimator));
    }

    void OnUpgradeCaptainClick()
    {
        waitingScreen.EnableSneaky();
        upgradeButton.ChargePrice();
        ServerConnection.UpgradeCaptain(Active.id, () => OnComplete(LobbyEvents.CaptainUpgraded, upgradeAnimator));
    }

    void OnComplete(LobbyEvents news, UiAnimator show)
    {
        // The waiting screen and the news must be dealt with even if the dialog was destroyed
        // while the server answered; only what touches the dialog comes after the check.
        waitingScreen.Disable();
        LobbyEventManager.SendEvent(news);
        if (!this.Exists()) return;
        Refresh();
        show.PlayAnimator();
    }
}
