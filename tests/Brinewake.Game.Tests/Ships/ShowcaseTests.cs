/*
 * Pages backwards through the demo scene until a ship's name comes round again, and expects as
 * many names as there are ship types.
 */
namespace Brinewake.Game.Tests.Ships;

public class ShowcaseTests : GameTest
{
    [Test]
    public void Every_kind_of_ship_passes_by()
    {
        World.Scenes.Load(GameStart.Scenes + "DemoShips");
        Game.Seconds(0.5);
        var scene = World.Root.Find<DemoShipsUI>()!;
        var seen = new List<string>();
        do
        {
            seen.Add(scene.shipName.GetTextId());
            scene.OnPreviousShipClicked();
            Game.Seconds(0.2);
            // The ship shown before must have left the container when the next one appears.
            Assert.That(scene.shipContainer.Children.Length, Is.EqualTo(1));
        }
        while (!seen.Contains(scene.shipName.GetTextId()));
        Assert.That(seen, Has.Count.EqualTo(ShipTemplateList.Iterator.DistinctBy(ship => ship.type).Count()));
    }
}
