/*
 * Presents the player's own ship offer on a background scene. OnSceneLoaded sets up the camera and
 * starts loading the ship model, OnShipLoaded places the model when it arrives, and Activate fills
 * in the texts and cards. Activate uses the view that OnSceneLoaded stores, so the scene must be
 * loaded first.
 */
namespace Brinewake.Lobby.Shop.Offers;

/// <summary>An offer with fragments and gear for the ship that the player has just bought.</summary>
public sealed class ShipOfferScreen : AbstractOfferScreen
{
    ICameraPositionService cameraPositionService = null!;
    LobbyLogic lobbyLogic = null!;
    HomeView view = null!;

    public required LocalizationKey shipName, oldLevel, newLevel;
    public required SceneObject levelArrow;
    public required SceneObject partsContainer, shipCardContainer, softContainer;
    public required Template<RewardCard> shipCard;
    public required FragmentsCardSlider shipParts;
    public required GearAdaptiveOfferRewardCard firstGearCard, secondGearCard;
    public required Text hardText, softText;

    /// <summary>
    /// Read anew on each access and expected to be non-null, so the screen may be opened only while
    /// the player has such an offer. OffersController checks this before it opens the screen.
    /// </summary>
    static ShipAdaptiveOfferData OfferData => UserProfile.Instance.shipAdaptiveOfferData!;
    protected override LobbyBackground Background => LobbyBackground.ShipOffer;
    protected override ShopProduct Product => ShopContentList.Get(OfferData.OfferId)!;
    protected override long GetOfferEndTime() => OfferData.endTime;

    void Construct(ICameraPositionService cameraPositionService, LobbyLogic lobbyLogic) =>
        (this.cameraPositionService, this.lobbyLogic) = (cameraPositionService, lobbyLogic);

    public override void SetupTopPanel()
    {
        base.SetupTopPanel();
        TopDataPanel.ShowRightPanel(false);
        TopDataPanel.ShowExperiencePanel(false);
    }

    protected override void OnSceneLoaded(AbstractBackground found)
    {
        view = (HomeView)found;
        cameraPositionService.Initialize(view.CameraContainer, view.MinCameraPosition.Position, view.CameraDirection);
        var ship = new Ship(new ShipData(OfferData.shipTemplateId), false, UserProfile.Instance);
        lobbyLogic.LoadShipModel(ship, view.shipContainer, new(showSails: true, showCaptain: true), OnShipLoaded);
    }

    void OnShipLoaded(ShipObject ship)
    {
        // The model loads asynchronously, and the screen may have been closed meanwhile.
        if (!this.Exists()) return;
        ship.SmoothTeleportLocal(new(0, ship.Object.Position.Y, 0));
        cameraPositionService.SetDistanceInstantly(ship.cameraDistance);
    }

    public override void Activate()
    {
        base.Activate();
        view.Activate();
        // The fragments are replaced by coins if the ship needs no more of them.
        partsContainer.Active = softContainer.Active = false;
        // GetContents has already turned fragments beyond the ship's need into currency and
        // dropped empty lines. If none are kept, no fragment line comes and the parts stay hidden.
        foreach (var line in Product.GetContents())
            switch (line.GetItemType)
            {
                case RewardItemType.Hard: hardText.Value = $"+{line.GetMinItemsCount}"; break;
                case RewardItemType.Soft: (softText.Value, softContainer.Active) = ($"+{line.GetMinItemsCount.FormatNumber()}", true); break;
                case RewardItemType.SpecificFragment: ShowFragments(line.GetMinItemsCount); break;
            }
        shipName.SetTextId(ShipTemplateList.Get(OfferData.shipTemplateId).GetLocalizationNameKey());
        firstGearCard.Setup(OfferData.firstGearId);
        secondGearCard.Setup(OfferData.secondGearId);
    }

    /// <summary>Shows the level that the ship can reach with these fragments and those already owned.</summary>
    void ShowFragments(int count)
    {
        partsContainer.Active = true;
        var ship = OfferData.shipTemplateId;
        // Removes the card of an earlier activation, which would otherwise stay beside the new
        // one.
        shipCardContainer.DestroyChildren();
        shipCard.Copy(shipCardContainer).Setup(new RewardItemData(ship, RewardItemType.SpecificFragment, RewardItemGroup.Fragments, count), true);
        if (FragmentGoal.Of(ship) is { } goal) shipParts.Init(count, goal.Current, goal.Maximum);
        shipParts.ActivatePanel();
        var level = UserProfile.Instance.GetShipUpgradeData(ship).level;
        var left = UserProfile.Instance.itemFragments.GetCount(ship) + count;
        // Pays for upgrades in order until the fragments run out. With 30 owned and 50 offered,
        // left is 80; prices of 20, 40 and 50 bring it to 60, 20 and -30, so two levels are
        // gained. The lambda changes left, so the sequence must be enumerated only once.
        var reached = level + ShipUpgradeList.GetAllForCurrentUpgradeLevel(ship, level).TakeWhile(step => (left -= step.fragmentPrice) >= 0).Count();
        oldLevel.Localize($"{level}");
        newLevel.Localize($"{reached}");
        // If the fragments do not pay for a further level, only the present level is shown.
        levelArrow.Active = newLevel.Object.Active = reached > level;
    }
}
