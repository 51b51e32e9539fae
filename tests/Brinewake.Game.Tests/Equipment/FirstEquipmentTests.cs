/*
 * Checks the equipment screen of a player without victories. The base class reads FirstWins in its
 * set-up, before a test body runs, so the override shapes the profile that both tests start from.
 */
namespace Brinewake.Game.Tests.Equipment;

public class FirstEquipmentTests : FleetScreensTest
{
    protected override int FirstWins => 0;

    [Test]
    public void Before_the_first_victory_there_are_only_riflemen()
    {
        Open<EquipmentScreen>(() => Lobby.OpenEquipmentScreen(), LobbyScreen.Equipment);
        Assert.That(World.Root.FindAll<EquipmentItem>().Select(card => card.Data.templateId), Is.EqualTo(new[] { "crew_rifleman" }));
    }

    /// <summary>Until the deck is ready, the player can still click on the home screen.</summary>
    [TestCase(LobbyEvents.NewShipEquipped), TestCase(LobbyEvents.ItemUpgraded)]
    public void The_fleet_can_change_while_the_deck_is_opening(LobbyEvents change)
    {
        Lobby.OpenEquipmentScreen();
        Until(() =>
        {
            // Runs on every polled frame, so the event is sent repeatedly for as long as the
            // screen change lasts.
            if (Lobby.ScreenChanging) LobbyEventManager.SendEvent(change);
            return !Lobby.ScreenChanging;
        });
        Assert.That(World.Root.Find<EquipmentScreen>()!.ShipObject!.Ship.Data.id, Is.EqualTo(Profile.activeShip));
    }
}
