/*
 * Keeps a card for each ship in Raid.PlayerShips and matches their layout to the raid's own order.
 * Moves change the raid first and Arrange then lays the cards out from it; hiring and repairs end
 * in OnFleetChanged, which also unblocks the dialog and refreshes the buttons. Until the raid
 * starts, UpdateDecks brings in changes from the player's profile. A click on a card hangs an
 * amulet, turns the card or opens a ship screen, depending on the mode and the state of the raid.
 */
namespace Brinewake.Lobby.Raids;

/// <summary>The part for the player's ships: their order, equipment, amulets and repairs.</summary>
public sealed partial class RaidDialog
{
    readonly List<RaidPlayerShipCard> shipCards = [];

    public required SceneObject shipCardContainer;
    public required Template<RaidPlayerShipCard> shipCardTemplate;
    public required MercenaryHireButton mercenaryButton;
    public required Button amuletButton, repairModeButton;

    void CreatePlayerShipCards()
    {
        foreach (var card in shipCards) card.Object.Destroy();
        shipCards.Clear();
        foreach (var ship in Raid.PlayerShips) CreateShipCard(ship);
        Arrange();
    }

    void CreateShipCard(RaidShipData ship)
    {
        var card = shipCardTemplate.Copy(shipCardContainer);
        card.Init(ship, Object);
        card.onClick += OnShipCardClick;
        card.onShipsPositionChanged += OnShipsPositionChanged;
        // The blocker stays up until onShipRepaired leads to OnFleetChanged, which lowers it.
        card.onRepairStarted += () => simpleBlocker.Active = true;
        card.onShipRepaired += _ => OnFleetChanged();
        shipCards.Add(card);
    }

    /// <summary>Usable ships in their order come first, then the button for hiring, then destroyed ships.</summary>
    void Arrange()
    {
        var (able, lost) = (shipCards.Where(card => !card.Ship.IsDestroyed()), shipCards.Where(card => card.Ship.IsDestroyed()));
        // Serves as index from 0 and as shown number from 1. With three usable ships and one
        // destroyed, the cards get indices 0 to 2 and numbers 1 to 3, the hire button index 3 and
        // the destroyed ship index 4.
        var number = 0;
        foreach (var card in able.OrderBy(card => Raid.IndexOf(card.Ship)).ToArray())
        {
            card.Object.Index = number;
            card.SetNumber(++number);
        }
        mercenaryButton.Object.Index = number;
        foreach (var card in lost.OrderBy(card => Raid.IndexOf(card.Ship)).ToArray()) card.Object.Index = ++number;
    }

    void OnShipsPositionChanged(RaidPlayerShipCard card, int place)
    {
        // Must precede Arrange, which sorts by the raid's order and would otherwise put the card
        // back.
        Raid.MoveShip(card.Ship, place);
        Arrange();
    }

    void OnMercenaryHired(RaidShipData ship)
    {
        CloseWindows();
        // Adds the card without placing it; Arrange, called from OnFleetChanged, moves it in front
        // of the hire button.
        CreateShipCard(ship);
        OnFleetChanged();
    }

    void OnFleetChanged()
    {
        simpleBlocker.Active = false;
        Arrange();
        UpdateButtons();
    }

    /// <summary>The equipment can still be changed until the raid begins, and ships can be bought and replaced.</summary>
    void UpdateDecks()
    {
        // Compares ids as sets, so order does not matter: 1, 2 against 2, 1 is unchanged, while 1,
        // 2 against 1, 3 rebuilds the cards. Mercenaries are left out because they would make the
        // sets differ from the player's own ships.
        if (!Raid.IsStarted && !shipCards.Select(card => card.Ship).Where(ship => !ship.IsMercenary).Select(ship => ship.ShipId).ToHashSet()
            .SetEquals(UserProfile.Instance.ships.Select(ship => ship.id)))
        {
            // Goes before the rebuild, which creates its cards from Raid.PlayerShips.
            Raid.CollectShips();
            CreatePlayerShipCards();
        }
        foreach (var card in shipCards)
        {
            // Once the raid has started, or if the profile has no such ship, the card keeps its
            // ship data and just redraws its stats.
            if (!Raid.IsStarted && UserProfile.Instance.GetShip(card.Ship.ShipId) is { } ship) card.Ship.UpdateShipData(ship, UserProfile.Instance);
            card.UpdateShipStats();
        }
        if (!Raid.IsStarted) Raid.UpdateNextPlayerShip();
        Arrange();
    }

    /// <summary>Turns the cards of damaged ships over to show the repair and its price.</summary>
    public void ToggleRepairMode()
    {
        // Picks cards by their visible repair button, sorted by position so that the first one is
        // the one scrolled to. Each turns from its present side, so a card already turned by hand
        // turns back.
        var lost = shipCards.Where(card => card.repairButton.Object.Active).OrderBy(card => card.Object.Index).ToArray();
        foreach (var card in lost) card.sides.Turn(!card.sides.IsTurned);
        // They stand last, perhaps out of sight.
        var fleet = shipCardContainer.FindAbove<Scroll>()!;
        if (lost.Length > 0 && !fleet.Shows(lost[0].Rect)) fleet.Reveal(lost[0].Rect);
    }

    public void OpenMercenariesShop() => DialogController.OpenDialog(new(Dialog.RaidMercenariesShop));

    void OnShipCardClick(RaidPlayerShipCard card)
    {
        // Tested first, so while an amulet is being placed a click does not turn the card or leave
        // the dialog, whether or not the raid has started.
        if (IsAmuletSelectionMode) HangAmulet(card.Ship.uniqueId);
        else if (Raid.IsStarted) card.sides.Turn(!card.sides.IsTurned);
        else if (card.Ship.IsMercenary) LobbyUI.Instance.OpenUpgradeShipScreen(card.Ship.ToShipData());
        else LobbyUI.Instance.OpenEquipmentScreen(new() { shipId = card.Ship.ShipId, hideChangeShipButtons = true });
    }

    // ---- amulets

    protected override AmuletStorageType AmuletStorage => AmuletStorageType.Raid;
    protected override List<string> ShipsForAmulets => [.. Raid.PlayerShips.Where(ship => !ship.IsDestroyed()).Select(ship => ship.uniqueId)];

    protected override void UpdateHighlights()
    {
        foreach (var card in shipCards)
        {
            card.Highlight(CanTakeAmulet(card.Ship.uniqueId));
            // Outside the selection mode all cards can be clicked; within it, just those that can
            // take the amulet.
            card.Object.Get<Button>()!.Interactable = !IsAmuletSelectionMode || CanTakeAmulet(card.Ship.uniqueId);
        }
    }

    /// <summary>
    /// A destroyed ship, an unknown id or null is refused before the base rule is asked.
    /// </summary>
    protected override bool CanTakeAmulet(string? shipId) => ShipsForAmulets.Contains(shipId!) && base.CanTakeAmulet(shipId);
}
