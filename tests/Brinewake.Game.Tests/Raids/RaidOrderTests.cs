/*
 * Drags the last ship card of a long fleet to the front of the raid window, using the real pointer
 * and scrolling. It then checks that the raid's list and the numbers on the cards follow.
 */
namespace Brinewake.Game.Tests.Raids;

public class RaidOrderTests : FleetScreensTest
{
    /// <summary>More ships than the window can show at once.</summary>
    protected override void Prepare(ServerProfileData player)
    {
        // Thirteen ships join the first one, as copies of its template that share its equipment.
        for (var id = 2; id <= 14; id++)
        {
            player.AddShip(new() { id = $"{id}", templateId = player.ships[0].templateId, captain = GameParameters.defaultCaptain });
            player.equipmentMap[$"{id}"] = player.equipmentMap[player.ships[0].id!];
            player.shipyard = [.. player.shipyard, $"{id}"];
        }
    }

    [Test]
    public void The_last_ship_comes_first_in_one_drag()
    {
        var week = ShortEventsScheduleTemplateList.Iterator.Last(record => record.Event.Type == EventType.Raid);
        Utils.UpdateTimeDiff(Utils.GetTime(week.BeginDate.AddDays(1)));
        Dialogs.OpenDialog(new(Dialog.Raid, week));
        Until(() => Dialogs.CurrentDialog is RaidDialog { IsOpened: true });
        Game.Seconds(0.5);
        var cards = ((RaidDialog)Dialogs.CurrentDialog!).shipCardContainer;
        var (fleet, last) = (cards.FindAbove<Scroll>()!, World.Root.FindAll<RaidPlayerShipCard>().Last());
        // The last card has to be scrolled into view before the pointer can take hold of it.
        fleet.Reveal(last.Rect);
        Game.Frames(2);
        // Holds the card at the left edge without letting go, so that the list scrolls back
        // towards its start.
        Game.Hand.Drag(Headless.PointOf(last.Object), new(4, Headless.PointOf(fleet.Object).Y), letGo: false);
        Game.Seconds(4);
        // Released only after four seconds, when the first place has come into view.
        World.Ui.Release();
        Game.Frames(2);
        var order = UserProfile.RaidManager!.PlayerShips;
        Assert.That(order[0], Is.EqualTo(last.Ship));
        // The cards must stand in the order of the list and be numbered from 1.
        Assert.That(World.Root.FindAll<RaidPlayerShipCard>().Select(card => (card.Ship, card.slotNumber.Value)),
            Is.EqualTo(order.Select((ship, place) => (ship, $"{place + 1}"))));
    }
}
