/*
 * Tests the arithmetic that turns a point on the deck into the cell where an item of a given shape
 * is anchored, without a world or any input.
 */
namespace Brinewake.Game.Tests.Equipment;

public class DeckPlaneTests
{
    /// <summary>
    /// Three rows and four columns of size 10 reach from -20 to 20 in x and from 15 down to -15 in
    /// y. A horizontal pair at x = 9 starts at -1, nearest to the border at 0, hence column 2.
    /// </summary>
    static readonly DeckPlane plane = new(new(3, 4), 10);

    // Positions are relative to the centre: x along the hull, y towards the enemy.
    [TestCase(Shape.Square, -15, 10, 0, 0)]
    [TestCase(Shape.Square, 19, -14, 2, 3)]
    [TestCase(Shape.LineHorizontal3, 1, 1, 1, 2)]
    [TestCase(Shape.TShapeNorth, -1, 1, 1, 1)]
    [TestCase(Shape.LineHorizontal, 11, -4, 1, 2)]
    [TestCase(Shape.LineHorizontal, 9, -4, 1, 2)]
    [TestCase(Shape.LineHorizontal, 9, -6, 2, 2)]
    [TestCase(Shape.LineVertical, -11, 6, 0, 0)]
    [TestCase(Shape.LineVertical, -9, 4, 0, 1)]
    [TestCase(Shape.TShapeSouth, -9, 4, 0, 1)]
    [TestCase(Shape.Square2, -6, 1, 0, 0)]
    [TestCase(Shape.Square2, 1, -1, 1, 1)]
    [TestCase(Shape.Square2, 18, -13, 2, 3)]
    public void An_item_goes_where_the_nearest_corner_says(Shape shape, float x, float y, int row, int column) =>
        Assert.That(plane.AnchorAt(new(x, y), shape), Is.EqualTo(new Vector2Int(row, column)));

    [TestCase(Shape.Square, 26, 0)]
    [TestCase(Shape.Square, 0, 21)]
    [TestCase(Shape.Cross, 0, 0)]
    public void Beyond_the_deck_nothing_is_meant(Shape shape, float x, float y) => Assert.That(plane.AnchorAt(new(x, y), shape), Is.Null);
}
