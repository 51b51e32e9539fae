/*
 * Lists the ships as cards grouped by class and shows the selected one as a model with her values.
 * Init builds the cards, picks the first selection, loads the background and then the model; only
 * after that does onInitComplete run. Later a card click or an arrow leads through OnShipCardClick
 * to LoadShip, which replaces the model and refreshes the panels. The methods share
 * selectedCardIndex, which must point into shipCards, because Selected and the prices are derived
 * from it.
 */
namespace Brinewake.Lobby.Ships;

/// <summary>The screen with all ships, where the player views them, buys them and upgrades them.</summary>
public sealed partial class ShipChangeScreen
{
    readonly List<ShipCardForShipsScreen> shipCards = [];
    LobbyLogic lobbyLogic = null!;
    WaitingScreen waitingScreen = null!;
    ICameraPositionService cameraPositionService = null!;
    OffersController? offersController;
    IAudioService? audioPlayer;
    HomeView view = null!;
    /// <summary>
    /// Null until the first model has loaded, which is why the data listener and Activate test it.
    /// </summary>
    ShipObject? currentShipObject;
    Ship ship = null!;
    /// <summary>
    /// The slot is copied from Settings in Init, so changing Settings while the screen is open does
    /// not redirect a purchase.
    /// </summary>
    int selectedSlotIndex, selectedCardIndex;

    public required Scroll shipList;
    public required SceneObject shipListContent, shipEditorButton, previousShip, nextShip, boughtPanel, freeText, maxUpgradePanel;
    public required Template<ShipsClassContainer> shipsClassContainerPrefab;
    public required Template<ShipCardForShipsScreen> shipCardPrefab;
    public required ShipInfo shipInfo;
    public required LocalizationKey disableReasonKey;
    public required ButtonWithPrice buyButton, upgradeButton;
    public required SpriteSwitcher upgradeButtonSpriteSwitcher;
    public required SwapShipsWindow swapShipsWindow;

    static ProfileData Profile => UserProfile.Instance;
    ShipTemplate Selected => shipCards[selectedCardIndex].Template;
    /// <summary>
    /// Looked up anew on each access, so it follows changes in the profile. Null means that the
    /// slot holds no ship.
    /// </summary>
    ShipData? Replaced => Profile.GetShip(selectedSlotIndex);

    void Construct(LobbyLogic lobbyLogic, WaitingScreen waitingScreen, ICameraPositionService cameraPositionService,
        OffersController? offersController, IAudioService? audioPlayer) =>
        (this.lobbyLogic, this.waitingScreen, this.cameraPositionService, this.offersController, this.audioPlayer) =
        (lobbyLogic, waitingScreen, cameraPositionService, offersController, audioPlayer);

    // ---- opening

    protected override void OnCreated() => this.Listen(GlobalEvents.DataChanged, () =>
    {
        // Data can change before the first ship is shown, when neither the info panel nor the
        // buttons have been filled.
        if (currentShipObject == null) return;
        shipInfo.ShowFragments();
        ShowPayable();
    });

    public override void Init(Action onInitComplete, bool preload)
    {
        buyButton.Init(OnShipPurchaseClick, "", "Ship purchase");
        selectedSlotIndex = Settings.shipyardSlot;
        CreateCards();
        SelectFirstCard();
        swapShipsWindow.Object.Active = false;
        // The model is placed in the view's container, so it can only be loaded once the
        // background has been found.
        LoadBackground<HomeView>(LobbyBackground.Shipyard, found =>
        {
            view = found;
            cameraPositionService.Initialize(view.CameraContainer, view.MinCameraPosition.Position, view.CameraDirection);
            LoadShip(onInitComplete);
        });
    }

    void CreateCards()
    {
        ShipsClassContainer? group = null;
        ShipClass? shipClass = null;
        foreach (var template in ShipTemplateList.Iterator.Where(template => !template.isUnavailableForUser))
        {
            // A new group starts whenever the class differs from the preceding template's. The
            // templates must therefore come sorted by class: A, A, B gives two groups, but A, B, A
            // would give three.
            if (group == null || template.shipClass != shipClass)
            {
                group = shipsClassContainerPrefab.Copy(shipListContent);
                group.Init(template.shipClass);
                shipClass = template.shipClass;
            }
            var card = ShipCardPool.Of(shipCardPrefab).Take(group.container);
            card.Init(template, OnShipCardClick);
            shipCards.Add(card);
        }
    }

    /// <summary>Selects the requested ship, else the one to be replaced or the current one, else the best that the player's level allows.</summary>
    void SelectFirstCard()
    {
        var equipped = Replaced?.template ?? Profile.GetCurrentShip()?.template;
        var wanted = Settings.selectedTemplateId.Length > 0 ? Settings.selectedTemplateId : equipped?.id;
        // The request is used up here, so the next opening falls back to the equipped ship unless
        // a new request is made.
        Settings = Settings with { selectedTemplateId = "" };
        selectedCardIndex = shipCards.FindIndex(card => card.Template.id == wanted);
        // No card matches if nothing was wanted or if the wanted template is left out of the list.
        // Then the highest requirement within the player's level wins: requirements 1, 5 and 9 at
        // level 7 select the ship that needs 5.
        if (selectedCardIndex < 0)
            selectedCardIndex =
                shipCards.IndexOf(shipCards.Where(card => card.Template.levelRequired <= Profile.level).MaxBy(card => card.Template.levelRequired)!);
        // If the slot holds no ship, the current ship merely serves as a first selection. Marking
        // her as equipped would hide the buy button in UpdateBottomPanel.
        foreach (var card in shipCards) card.Mark(isEquipped: Replaced != null && card.Template == equipped);
        shipCards[selectedCardIndex].MarkAsSelected();
    }

    public override void Activate()
    {
        base.Activate();
        view.Activate();
        // A model loaded before activation has not moved the camera, since LoadShip sets the
        // distance only on an active screen.
        if (currentShipObject != null) cameraPositionService.SetDistanceInstantly(currentShipObject.cameraDistance);
        Run(ShowSelected());
    }

    IEnumerator<Wait> ShowSelected()
    {
        // Scrolling to a card needs her place in the list, so the cards added during Init get a
        // frame to be laid out.
        yield return Wait.Frame;
        shipList.Reveal(shipCards[selectedCardIndex].Rect);
    }

    public override void Destroy()
    {
        // The background stays for the next visit, which would otherwise find the ship in the air.
        leap?.Complete();
        // The cards are borrowed from the pool and go back before the screen itself is destroyed;
        // the list is then cleared so that no returned card is used again.
        shipCards.ForEach(ShipCardPool.Of(shipCardPrefab).Return);
        shipCards.Clear();
        base.Destroy();
    }

    // ---- the displayed ship

    void LoadShip(Action? loaded = null)
    {
        // The data is made from the template id alone, so the screen shows the kind of ship and
        // not a particular one from the player's fleet.
        ship = new Ship(new ShipData(Selected.id), false, Profile);
        waitingScreen.Enable();
        lobbyLogic.LoadShipModel(ship, view.shipContainer, new(showSails: true, showCaptain: true), shown =>
        {
            if (!this.Exists()) return;
            currentShipObject = shown;
            // Centres the model in x and z but keeps the height it was loaded with.
            shown.SmoothTeleportLocal(new(0, shown.Object.Position.Y, 0));
            if (Activeted) cameraPositionService.SetDistance(shown.cameraDistance);
            waitingScreen.Disable();
            ShowInfo();
            loaded?.Invoke();
        });
    }

    void ShowInfo()
    {
        // MaxUpgradeLevel is the number of hull upgrades offered on the ship upgrade screen, not
        // the highest level that can be bought here.
        shipEditorButton.Active = Selected.MaxUpgradeLevel > 0;
        previousShip.Active = nextShip.Active =
            shipCards.Exists(card => card.Template != Selected && card.Template.IsAvailableForUser(Profile.level));
        shipInfo.Setup(ship);
        UpdateBottomPanel();
    }

    public void OnShipCardClick(ShipCardForShipsScreen card)
    {
        // The old card has to lose its mark before the index moves on, because the index is the
        // only record of which card is selected.
        shipCards[selectedCardIndex].RemoveSelection();
        selectedCardIndex = shipCards.IndexOf(card);
        card.MarkAsSelected();
        LoadShip();
    }

    public void OnChooseNextShipClick(bool next)
    {
        var index = selectedCardIndex;
        // Adding the count keeps the index from going negative: with 5 cards, one step back from 0
        // gives (0 - 1 + 5) % 5 = 4. Ships that the player's level does not allow are skipped, and
        // coming back to the start ends the search when no other ship qualifies.
        do index = (index + (next ? 1 : -1) + shipCards.Count) % shipCards.Count;
        while (index != selectedCardIndex && !shipCards[index].Template.IsAvailableForUser(Profile.level));
        if (index == selectedCardIndex) return;
        OnShipCardClick(shipCards[index]);
        shipList.Reveal(shipCards[index].Rect);
    }

    public void OnOpenShipDeckClick()
    {
        // Leaves a request for the next Init, so that the player returns to this ship and not to
        // the equipped one.
        Settings = Settings with { selectedTemplateId = Selected.id };
        LobbyUI.Instance.OpenUpgradeShipScreen(Selected.id);
    }
}
