namespace Brinewake.Game.Tests.Equipment;

/// <summary>A player who makes the interface larger has less room on it.</summary>
public class LargestSizeTests
{
    [Test]
    public void Every_way_from_the_deck_can_still_be_pressed()
    {
        using var game = new PlayedGame();
        game.Start(seed: 1);
        game.ComeHome();
        game.World.Ui.Size = SettingsData.LargestInterface;
        game.Press("openEquipmentButton");
        foreach (var way in new[] { "shipChangeButton", "openGearButton", "saveButton", "clearButton" }) game.Until(() => game.CanPress(way), way);
    }
}
