/*
 * Shows a ship for viewing only, with her equipment laid out on the deck grid. Init loads the
 * background and stores its view, which Activate then needs for the ship's container and the grid.
 * Each activation asks the subclass for a ship, loads her model behind the waiting screen and adds
 * a locked view for each piece of equipment.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>Shows a ship and her deck from above.</summary>
public abstract class AbstractDeckScreen : AbstractLobbyScreen
{
    LobbyLogic lobbyLogic = null!;

    public required Rect moveZone;

    protected WaitingScreen WaitingScreen { get; private set; } = null!;
    protected EquipmentView View { get; private set; } = null!;
    protected ShipObject? CurrentShipObject { get; private set; }

    void Construct(LobbyLogic lobbyLogic, WaitingScreen waitingScreen) => (this.lobbyLogic, WaitingScreen) = (lobbyLogic, waitingScreen);

    protected abstract Ship MakeShip();
    /// <summary>The hull upgrades whose cells are unlocked; null for all.</summary>
    protected abstract ICollection<int>? Upgrades { get; }
    /// <summary>
    /// Runs last, when the items are on the grid and the waiting screen is off.
    /// </summary>
    protected virtual void OnShipLoaded() { }

    public override void Init(Action onInitComplete, bool preload) => LoadBackground<EquipmentView>(LobbyBackground.Equipment, found =>
    {
        View = found;
        onInitComplete();
    });

    public override void Activate()
    {
        base.Activate();
        var ship = MakeShip();
        WaitingScreen.Enable();
        lobbyLogic.LoadShipModel(ship, View.shipContainer, new(showSails: false, showCaptain: true), shown =>
        {
            // The model can arrive after this screen has been destroyed.
            if (!this.Exists()) return;
            CurrentShipObject = shown;
            View.PutOnDeck(shown, Upgrades);
            foreach (var item in ship.Equipment.ToArray())
            {
                var shownItem = BaseItemFactory.Create(item, View.Grid);
                shownItem.SetAvailableForChange(false);
                View.Grid.DisplayItem(shownItem, item.SlotCoords);
            }
            View.ShowFrom(shown, moveZone, canMove: false);
            WaitingScreen.Disable();
            OnShipLoaded();
        });
    }

    public override void Destroy()
    {
        // The view is still null if the background has not loaded.
        View?.Grid.Disable();
        base.Destroy();
    }
}
