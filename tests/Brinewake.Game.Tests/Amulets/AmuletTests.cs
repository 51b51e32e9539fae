/*
 * Drives the amulet shop, the list of a ship's amulets, the description popup and the overlay that
 * darkens the screen, with screens and pointer input of a running lobby. Purchases go through shop
 * cards and the service connection, so those tests compare Profile with Record, while the others
 * change the client's storage directly. Ids that the shop reports are gathered in one list, which
 * OpenShop empties before it opens the dialog. CardOf searches the current dialog, so a shop must
 * be open before a card is looked up.
 */
namespace Brinewake.Game.Tests.Amulets;

public class AmuletTests : FleetScreensTest
{
    const string Horn = "amulet_powder_horn", Mask = "amulet_kraken_mask";

    readonly List<string> selected = [];

    static AmuletStorageData Storage => Profile.amuletsStorage;
    static string Ship => Profile.activeShip;
    AmuletCard CardOf(string id) => Dialogs.CurrentDialog!.Object.FindAll<AmuletCard>().Single(card => card.TemplateId == id);

    /// <summary>
    /// Leaves the shop ready for clicks: the dialog must be current and opened, and Wait then lets
    /// the rest settle.
    /// </summary>
    void OpenShop(bool sellsAll = false)
    {
        selected.Clear();
        Dialogs.OpenDialog(new(Dialog.AmuletShop, new AmuletShop.Settings(selected.Add, [Ship], isAllowBuyInapplicableAmulets: sellsAll)));
        Until(() => Dialogs.CurrentDialog is AmuletShop { IsOpened: true });
        Wait();
    }

    [Test]
    public void A_bought_amulet_is_offered_for_use_at_once_and_fits_a_ship_only_once()
    {
        OpenShop();
        var gems = Profile.hardCash;
        Click(CardOf(Horn).buyButton.Object);
        // Single also fails if the shop reports the purchase twice or not at all.
        Assert.That((selected.Single(), Storage.GetAmuletCountInStorage(Horn), gems - Profile.hardCash),
            Is.EqualTo((Horn, 1, AmuletsTemplateList.Get(Horn).price)));
        Assert.That(Record.hardCash, Is.EqualTo(Profile.hardCash));

        // The local storage changes in the callback of the request, so Wait has to come before the
        // cards are refreshed.
        ServerConnection.ApplyAmulet(Ship, Horn, AmuletStorageType.Default, () => Storage.ApplyAmuletOnShip(Ship, Horn, AmuletStorageType.Default));
        Wait();
        ((AmuletShop)Dialogs.CurrentDialog!).UpdateCards();
        Assert.That((CardOf(Horn).buyButton.Interactable, CardOf(Mask).buyButton.Interactable), Is.EqualTo((false, true)));
        Dialogs.CloseCurrentDialog();
        Wait();
        // With sellsAll the Horn can be bought again although the ship already wears one.
        OpenShop(sellsAll: true);
        Assert.That(CardOf(Horn).buyButton.Interactable);
    }

    /// <summary>A refused purchase would end at the login.</summary>
    [Test]
    public void The_same_gems_never_pay_for_two_amulets()
    {
        // The dearer price covers either amulet alone, but not the two together.
        Profile.hardCash = Record.hardCash = Math.Max(AmuletsTemplateList.Get(Horn).price, AmuletsTemplateList.Get(Mask).price);
        OpenShop();
        foreach (var id in new[] { Horn, Mask })
        {
            // A single frame separates the two presses, and Wait follows after both, so the second
            // press cannot rely on a settled first purchase.
            Game.Hand.Click(CardOf(id).buyButton.Object);
            Game.Frames(1);
        }
        Wait();
        Assert.That((Storage.GetAmuletCountInStorage(Horn), Storage.GetAmuletCountInStorage(Mask), Profile.hardCash),
            Is.EqualTo((1, 0, Record.hardCash)));
    }

    [Test]
    public void A_ship_shows_its_amulets_and_gives_them_back()
    {
        var list = World.Templates.Copy("lobby/amulets", Lobby.GetCurrentScreen()!.Object).Get<AmuletsList>()!;
        list.Init(Ship);
        Storage.AddAmulet(Horn, 1);
        Storage.AddAmulet(Mask, 2);
        Storage.ApplyAmuletOnShip(Ship, Horn, AmuletStorageType.Default);
        Storage.ApplyAmuletOnShip(Ship, Mask, AmuletStorageType.Default);
        Storage.ApplyAmuletOnShip(Ship, Mask, AmuletStorageType.Raid);
        Storage.ApplyAmuletOnShip(Ship, "amulet_that_left_the_table", AmuletStorageType.Default);
        // The list shows the two known amulets of the Default set. The Mask in the Raid set and
        // the id without a table row add nothing to it. The one Horn has left the storage, hence
        // 0.
        Assert.That((list.amuletsContainer.Children.Length, Storage.GetAmuletData(Horn)!.count), Is.EqualTo((2, 0)));

        Storage.MoveAllShipAmuletsToStorage(Ship, AmuletStorageType.Default);
        // The second call finds the ship empty and must not give the amulets back again. One Mask
        // returns and the other stays in the Raid set, so the storage ends with 1 and 1.
        Storage.MoveAllShipAmuletsToStorage(Ship, AmuletStorageType.Default);
        Assert.That((list.amuletsContainer.Children.Length, Storage.GetAmuletCountInStorage(Horn), Storage.GetAmuletCountInStorage(Mask)),
            Is.EqualTo((0, 1, 1)));
    }

    [Test]
    public void An_amulet_tells_about_itself_until_the_next_press()
    {
        Storage.AddAmulet(Horn, 1);
        Storage.ApplyAmuletOnShip(Ship, Horn, AmuletStorageType.Default);
        var amulets = World.Templates.Copy("lobby/ship_amulets", Lobby.GetCurrentScreen()!.Object);
        (amulets.Rect!.Place, amulets.Rect.Offset) = (Place.Parse("center", null), new(0, 200));
        var (marker, popup) = (amulets.Find<ShipAmuletMarker>()!.Rect, amulets.Find<AmuletDescriptionPopup>()!);
        // The second round proves that the popup can open again after it has been dismissed.
        for (var times = 0; times < 2; times++)
        {
            Click(marker.Object);
            Assert.That((popup.Object.Active, popup.Rect.Corners.BottomLeft), Is.EqualTo((true, marker.Corners.TopLeft)));
            World.Ui.Move(new(5, 5));
            World.Ui.Press();
            World.Ui.Release();
            Game.Frames(2);
            Assert.That(popup.Object.Active, Is.False);
        }
    }

    [Test]
    public void While_a_ship_is_chosen_only_the_ships_stay_bright()
    {
        var blocker = World.Templates.Copy("lobby/amulet_blocker", Lobby.GetCurrentScreen()!.Object).Get<AmuletApplyBlocker>()!;
        var ships = new SceneObject(World, "Ships", Lobby.GetCurrentScreen()!.Object).AddRect();
        (ships.Place, ships.Width, ships.Height, ships.Offset) = (Place.Parse("center", null), 600, 200, new(100, -50));
        blocker.anchor = ships;
        blocker.Show(Mask);
        Game.Frames(2);
        var room = blocker.Rect.Size;
        Assert.That(blocker.hole.Corners, Is.EqualTo(ships.Corners));
        // The ships are 600 by 200 and lie 100 right of the centre and 50 below it. Their left
        // edge is at half the width + 100 - 300, which leaves half the width - 200. Above them
        // remains half the height + 50 - 100, which is half the height - 50.
        Assert.That((blocker.top.Size, blocker.left.Size), Is.EqualTo((new Vector2(room.X, room.Y / 2 - 50), new Vector2(room.X / 2 - 200, 200))));
        Assert.That(blocker.left.Corners.TopRight, Is.EqualTo(ships.Corners.TopLeft));
        Assert.That(blocker.bottom.Corners.TopLeft.Y, Is.EqualTo(ships.Corners.BottomLeft.Y));
    }
}
