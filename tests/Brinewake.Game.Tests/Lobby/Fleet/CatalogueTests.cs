/*
 * Checks buying a ship, the lock on ships above the player's level, and where an upgrade adds
 * cells. The first two tests open ShipChangeScreen with -1 as the place; the last asks
 * CalcUpgradeType directly.
 */
namespace Brinewake.Game.Tests.Lobby.Fleet;

public class CatalogueTests : FleetScreensTest
{
    [Test]
    public void A_second_ship_is_bought_into_an_empty_place()
    {
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1, "ship_sloop_gull"), LobbyScreen.Ship);
        Click("buyButton");
        Assert.That(Lobby.CurrentScreen, Is.EqualTo(LobbyScreen.Home));
        Assert.That((Profile.GetCurrentShip()!.templateId, Profile.shipyard.Length, Record.shipyard.Length), Is.EqualTo(("ship_sloop_gull", 2, 2)));
        // The price is taken once from the starting 50000, and the record must agree with the
        // profile.
        Assert.That((Profile.softCash, Record.softCash), Is.EqualTo((50000 - ShipTemplateList.Get("ship_sloop_gull").costPurchaseSoft, Profile.softCash)));
    }

    [Test]
    public void A_ship_above_the_players_level_only_says_so()
    {
        Open<ShipChangeScreen>(() => Lobby.OpenShipScreen(-1, "ship_galleon_ghost"), LobbyScreen.Ship);
        Assert.That((Game.Find<SceneObject>("buyButton").Active, Game.Find<SceneObject>("disableReasonKey").Active), Is.EqualTo((false, true)));
    }

    /// <summary>
    /// The place depends on ship and upgrade together: upgrade 1 lies at the back of the wren but
    /// in the middle of the puffin. Upgrade 7 gives None instead of throwing.
    /// </summary>
    [TestCase("ship_sloop_wren", 1, ShipUpgradeScreen.UpgradeType.Back)]
    [TestCase("ship_sloop_puffin", 1, ShipUpgradeScreen.UpgradeType.Middle)]
    [TestCase("ship_sloop_puffin", 2, ShipUpgradeScreen.UpgradeType.Back)]
    [TestCase("ship_sloop_wren", 7, ShipUpgradeScreen.UpgradeType.None)]
    public void An_upgrade_tells_where_its_cells_lie(string ship, int upgrade, ShipUpgradeScreen.UpgradeType place) =>
        Assert.That(ShipUpgradeScreen.CalcUpgradeType(ShipTemplateList.Get(ship), upgrade), Is.EqualTo(place));
}
