/*
 * Checks which equipment cards a player without a victory finds unlocked, and what a locked one
 * says.
 */
namespace Brinewake.Game.Tests.Lobby.Fleet;

public class FirstEquipmentTests : FleetScreensTest
{
    protected override int FirstWins => 0;

    [Test]
    public void Before_the_first_victory_there_are_only_riflemen()
    {
        Open<EquipmentScreen>(() => Lobby.OpenEquipmentScreen(), LobbyScreen.Equipment);
        var cards = World.Root.FindAll<EquipmentItem>().ToArray();
        Assert.That(cards.Where(card => card.State != ItemUnlockState.Locked).Select(card => card.Data.templateId), Is.EqualTo(new[] { "crew_rifleman" }));
        // Locked cards stay in the list, and their level text carries the hint about the first win
        // in place of a level.
        Assert.That(cards.Single(card => card.Data.templateId == "weapon_iron_cannon").levelText.Key, Is.EqualTo((TextKey)"equipment_card_first_win"), "The rest is announced");
    }
}
