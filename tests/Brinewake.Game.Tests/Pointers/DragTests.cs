/*
 * Checks how a DraggableObject inside a Scroll shares one drag gesture with the list around it.
 * Lay builds a fresh scene before each test, and the handlers log into seen, so the tests can
 * compare which events came and in what order.
 */
namespace Brinewake.Game.Tests.Pointers;

public class DragTests : GameTest
{
    readonly List<string> seen = [];
    DraggableObject card = null!;
    Scroll list = null!;

    [SetUp]
    public void Lay()
    {
        seen.Clear();
        // The row holds 200 + 400 in a list 300 wide, which leaves it something to scroll.
        list = Box(Game.Screen, "List", 300).Add<Scroll>();
        list.Rect.FreeX = true;
        list.Rect.Stack = Stack.Row;
        card = Box(list.Object, "Card", 200).Add<DraggableObject>();
        Box(list.Object, "Other", 400);
        var zone = Box(Game.Screen, "Zone", 100).Add<DropZone>();
        zone.Rect.Place = new Place(Vector2.One, Vector2.One);
        card.offsetToDrag = 40;
        card.onBeginDrag += _ => seen.Add("begin");
        card.onEndDrag += _ => seen.Add("end");
        zone.onDrop += pointer => seen.Add(pointer.Dragged == card ? "drop" : "other drop");
        Game.Frames(1);
    }

    SceneObject Box(SceneObject parent, string name, float size)
    {
        var box = new SceneObject(World, name, parent);
        (box.AddRect().Width, box.AddRect().Height) = (size, size);
        box.AddRect().Place = new Place(Vector2.Zero, Vector2.Zero);
        return box;
    }

    [Test]
    public void A_short_drag_scrolls_the_list_around()
    {
        // 30 is below offsetToDrag, 40, so the list moves and the card raises no event.
        Game.Drag("Card", Headless.PointOf(card.Object) - new Vector2(30, 0));
        Assert.That((seen.Count, list.At.X > 20), Is.EqualTo((0, true)));
    }

    [Test]
    public void A_long_drag_drops_the_element_on_what_lies_below()
    {
        Game.Drag("Card", Headless.PointOf(Game.Find<SceneObject>("Zone")));
        // The drop must come before the end.
        Assert.That(seen, Is.EqualTo(new[] { "begin", "drop", "end" }));
        Assert.That(card.Object.Get<Group>()!.Blocks);
    }
}
