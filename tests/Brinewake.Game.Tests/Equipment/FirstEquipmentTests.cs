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
}
