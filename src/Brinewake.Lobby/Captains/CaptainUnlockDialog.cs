/*
 * Keeps one card for each captain who is not temporary and shows the selected one's details and
 * prices for selectedShip. Init makes the cards once, waits for their portraits and selects a
 * captain, since Refresh needs activeCaptain. Clicks arrive in OnCaptainClick, which selects a
 * card or, on the selected one, changes the ship's captain through Seat. Hiring and training
 * charge the price, ask the server and continue in OnComplete when it answers. Refresh reads the
 * profile again for the list, the details and the buttons, so it has to follow any change there.
 */
namespace Brinewake.Lobby.Captains;

/// <summary>Shows all captains, to hire them, train them and assign them to a ship.</summary>
public sealed partial class CaptainUnlockDialog
{
    readonly List<CaptainUnit> captains = [];
    readonly AsyncInitializableWaitGroup captainCardsWaitGroup = new();
    LobbyLogic lobbyLogic = null!;
    WaitingScreen waitingScreen = null!;
    CaptainUnit? activeCaptain;
    Ship selectedShip = null!;
    /// <summary>
    /// When a captain was last put on or taken off the ship. The start value lies infinitely far
    /// back, so the first click cannot pass for a double click.
    /// </summary>
    double seatedAt = double.NegativeInfinity;

    public required Scroll captainsScroll;
    public required SceneObject captainsContainer, successScreen;
    public required Template<CaptainUnit> captainUnitPrefab;
    public required CaptainInfoPanel captainInfo;
    public required ButtonWithPrice unlockButton, upgradeButton;
    public required SpriteSwitcher unlockButtonSwitcher, upgradeButtonSwitcher;
    public required LocalizationKey disableReason;
    public required UiAnimator upgradeAnimator, unlockAnimator;
    public required ChangedNumbers numbers;
    /// <summary>Cover the whole screen, so that a click anywhere closes it.</summary>
    public Button[] closeSuccessButtons = [];
    public required Image successImage;
    public required LocalizationKey successName;

    static ProfileData Profile => UserProfile.Instance;
    /// <summary>
    /// Needs a selected card; SelectFirst provides one before the dialog reports that it is ready.
    /// </summary>
    CaptainTemplate Active => activeCaptain!.Template;
    string ShipId => selectedShip.Data.id;
    bool IsOnShip => Profile.GetShipByCaptain(Active.id)?.id == ShipId;

    void Construct(WaitingScreen waitingScreen, LobbyLogic lobbyLogic) => (this.waitingScreen, this.lobbyLogic) = (waitingScreen, lobbyLogic);

    protected override void OnCreated()
    {
        foreach (var button in closeSuccessButtons) button.Clicked += CloseSuccessScreen;
        // Currency may change while the dialog is open, which affects whether the buttons look
        // affordable but not their prices.
        this.Listen(GlobalEvents.DataChanged, ShowPayable);
        this.Listen(GlobalEvents.AndroidBackButtonPressed, () => { if (successScreen.Active) CloseSuccessScreen(); });
    }

    public override void Init(object? obj, Action onInitComplete)
    {
        successScreen.Active = false;
        selectedShip = (obj as Settings)?.selectedShip ?? lobbyLogic.CurrentShip!;
        // The cards survive closing and are reused, while the wait group is filled again on each
        // opening.
        if (captains.Count == 0) CreateCards();
        captainCardsWaitGroup.Reset();
        captainCardsWaitGroup.AddRange(captains);
        // The base class is told to finish only after the portraits are there, so the dialog does
        // not report completion with empty cards.
        captainCardsWaitGroup.Wait(() =>
        {
            SelectFirst();
            base.Init(obj, onInitComplete);
        });
    }

    void SelectFirst()
    {
        // Must come first: it sets which cards are visible and puts them in order, and the search
        // below relies on both.
        RefreshList();
        // Prefers the ship's own captain, then the first visible card. At least one card has to be
        // visible, because First throws otherwise.
        var first = captains.Find(card => card.Template.id == selectedShip.Data.captain) ?? captains.First(card => card.Object.Active);
        // A click also clears the card's mark as new. It is left out for the card already
        // selected, where it would count as a second click and change the ship's captain.
        if (first != activeCaptain) first.OnClick();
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

    /// <summary>The player's own captains first, then the others by required level.</summary>
    void RefreshList()
    {
        // False sorts before true, so owned captains lead, and within each group those without a
        // required level come last: levels 0, 5 and 3 become 3, 5, 0.
        var order = captains.OrderBy(card => !card.IsOwned).ThenBy(card => card.Template.levelRequired == 0)
            .ThenBy(card => card.Template.levelRequired).ToArray();
        captains.Clear();
        captains.AddRange(order);
        for (var i = 0; i < captains.Count; i++)
        {
            // The list order becomes the order on screen.
            captains[i].Object.Index = i;
            captains[i].UpdateStatus(ShipId);
        }
    }

    public override void Activate()
    {
        base.Activate();
        Refresh();
    }

    public override void ConfigureTopPanel()
    {
        base.ConfigureTopPanel();
        TopDataPanel.ShowCaptainMedals(true);
    }

    public override void Deactivate()
    {
        // Otherwise the blur and the hidden back button would outlast the dialog.
        if (successScreen.Active) CloseSuccessScreen();
        base.Deactivate();
    }

    // ---- selection

    void OnCaptainClick(CaptainUnit card)
    {
        // The first click on a card selects it. The next one takes the captain off this ship, puts
        // him on it, or shows the overweight popup if he does not fit; for a captain not owned it
        // does nothing.
        if (card != activeCaptain) Select(card);
        // The second half of a double click would undo the first.
        else if (World.RealTime - seatedAt < Ui.DoubleClickSeconds) return;
        else if (IsOnShip) Seat("");
        else if (!card.IsOwned) return;
        else if (Utils.WillCaptainFitOnShip(Active, selectedShip)) Seat(Active.id);
        else card.ShowPopupOverweight();
    }

    void Select(CaptainUnit card)
    {
        // Both cards change before Refresh, because UpdateStatus shows the markers by Selected.
        activeCaptain?.Select(false);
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

    /// <summary>
    /// An empty id takes the captain off the ship. The profile changes first, so Refresh shows the
    /// result without waiting for the server, and the event goes out last, so listeners already
    /// find the new captain in place.
    /// </summary>
    void Seat(string captainId)
    {
        seatedAt = World.RealTime;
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
        // Empty if the captain can be hired or trained. For example, an ordinary captain at level
        // 0 who requires level 10 gives the level reason to a player at level 7 and none at level
        // 10. A hired captain is blocked only by his highest level.
        var reason = level > 0 ? Active.FullyUpgraded(level) ? "captain_locked_button_max_level" : "" : Active.specialView
            ? "captain_locked_button_special" : isReached ? "" : "captain_locked_button_level";
        disableReason.Object.Active = reason.Length > 0;
        disableReason.SetTextId(reason);
        disableReason.Localize($"{Active.levelRequired}");
        (unlockButton.Object.Active, upgradeButton.Object.Active) = (reason.Length == 0 && level == 0, reason.Length == 0 && level > 0);
        if (reason.Length > 0) return;
        var (button, action) = level > 0 ? (upgradeButton, (Action)OnUpgradeCaptainClick) : (unlockButton, OnUnlockCaptainClick);
        button.Init(action, Active.id, level > 0 ? "Captain upgrade" : "Captain unlock");
        button.ResetData();
        // Hiring is priced as the step to level 1, so the same formula serves both buttons.
        button.AddCurrency(RewardItemType.Soft, Active.UpgradeSoftPrice(level + 1));
        button.AddCurrency(RewardItemType.CaptainMedals, Active.UpgradeMedalPrice(level + 1));
        button.AddCurrency(RewardItemType.Fragment, Active.UpgradeFragmentPrice(level + 1), show: false);
        ShowPayable();
    }

    void ShowPayable()
    {
        unlockButtonSwitcher.SetActive(unlockButton.IsEnoughCurrency());
        upgradeButtonSwitcher.SetActive(upgradeButton.IsEnoughCurrency());
    }

    void OnUnlockCaptainClick()
    {
        // The level is checked first, so nothing is charged if it is too low. ChargePrice both
        // takes the price and tells whether that succeeded.
        if (Profile.level < Active.levelRequired || !unlockButton.ChargePrice()) return;
        waitingScreen.EnableSneaky();
        var hired = Active;
        ServerConnection.UnlockCaptain(hired.id, () =>
        {
            OnComplete(unlockAnimator, () => Welcome(hired));
            LobbyEventManager.SendEvent(LobbyEvents.CaptainUnlocked);
        });
    }

    void OnUpgradeCaptainClick()
    {
        if (!upgradeButton.ChargePrice()) return;
        waitingScreen.EnableSneaky();
        ServerConnection.UpgradeCaptain(Active.id, () =>
        {
            OnComplete(upgradeAnimator, null);
            LobbyEventManager.SendEvent(LobbyEvents.CaptainUpgraded);
        });
    }

    void OnComplete(UiAnimator show, Action? shown)
    {
        // The waiting screen comes from outside the dialog, so it is lifted even if the dialog no
        // longer exists.
        waitingScreen.Disable();
        if (!this.Exists()) return;
        numbers.Show(Refresh);
        show.PlayAnimator(shown);
    }

    // ---- after hiring a captain

    /// <param name="hired">By now, the player may have selected another captain.</param>
    void Welcome(CaptainTemplate hired)
    {
        // The animation can end after the dialog has closed; the success screen would then blur
        // the scene and hide the back button with nobody left to undo it.
        if (!IsOpened) return;
        successName.SetTextId(hired.GetLocalizationNameKey());
        successImage.ShowIcon(hired);
        TopDataPanel.ForceBackButtonHide();
        successScreen.Active = true;
        BlurService.ShowObject(successScreen, null, false, true, BlurSettings.Default);
    }

    /// <summary>
    /// Undoes what Welcome did to the blur and the back button. Reached from the screen's buttons,
    /// the Android back button and Deactivate.
    /// </summary>
    void CloseSuccessScreen()
    {
        BlurService.HideObject(successScreen, true);
        successScreen.Active = false;
        TopDataPanel.RestoreBackButton();
    }
}
