/*
 * Checks the geometry of shapes, sides and ship decks by comparing the helpers with each other and
 * with worked values. The same cells appear as cartesian offsets, as slots by row and column, and
 * as graph nodes, and conversions between them must agree. Decks go through
 * ShipGridTemplateConverter from text and back.
 */
namespace Brinewake.Game.Tests.Shapes;

public class ShapeTests
{
    [Test]
    public void The_coordinate_systems_agree_for_every_shape()
    {
        foreach (var shape in Utils.GetEnumValues<Shape>())
        {
            var cartesian = ShapeHelper.ToCartesianOffsets(shape);
            // Order matters as well as content: the n-th cartesian offset must become the n-th
            // slot offset.
            Assert.That(cartesian.Select(offset => ShapeHelper.CartesianOffsetToEquipSlot(offset)),
                Is.EqualTo(ShapeHelper.ToEquipSlotOffsets(shape).Select(offset => (Vector2)offset)), $"{shape}");
            Assert.That(cartesian.Select(offset => ShapeHelper.CartesianOffsetToGraphNode(offset)),
                Is.EqualTo(ShapeHelper.ToZoneOffsets(shape)), $"{shape}");
            Assert.That(ShapeHelper.GetSlotsCount(shape), Is.EqualTo(cartesian.Length));
        }
    }

    /// <summary>
    /// Nodes lie on cells and between them: Square2 has 4 cells, 4 gaps and 1 centre, which makes
    /// 9.
    /// </summary>
    [TestCase(Shape.Square, 1), TestCase(Shape.LineHorizontal, 3), TestCase(Shape.Square2, 9), TestCase(Shape.Square3, 25), TestCase(Shape.HShape, 10), TestCase(Shape.None, 0)]
    public void A_shape_takes_its_cells_and_what_lies_between_them(Shape shape, int nodes) =>
        Assert.That(ShapeHelper.ToGraphNodeOffsets(shape).Distinct().Count(), Is.EqualTo(nodes));

    [Test]
    public void A_wide_gun_covers_the_cell_to_the_east() =>
        Assert.That((ShapeHelper.ToEquipSlotOffsets(Shape.LineHorizontal), ShapeHelper.ToGraphNodeOffsets(Shape.LineHorizontal)),
            Is.EqualTo((new Vector2Int[] { new(0, 1), new(0, 0) }, new Vector2[] { new(0, 1), new(0, 0), new(0, 0.5f) })));

    [TestCase(Side.East, false, 0, 1), TestCase(Side.North, false, -1, 0), TestCase(Side.North, true, 1, 0), TestCase(Side.Center, true, 0, 0)]
    public void The_opponents_deck_looks_the_other_way(Side side, bool forPlayer, float x, float y) =>
        Assert.That(SideHelper.ToDirectionVector(side, forPlayer), Is.EqualTo(new Vector2(x, y)));

    [Test]
    public void Sides_are_found_by_the_signs_of_an_offset()
    {
        foreach (var side in Utils.GetEnumValues<Side>().Where(side => side is not (Side.None or Side.All)))
        {
            var offset = SideHelper.ToCartesianOffset(side);
            // Unequal factors show that only the signs count, not length or ratio.
            Assert.That(SideHelper.FromCartesianOffset(new(offset.x * 3, offset.y * 7)), Is.EqualTo(side));
            // Slot rows count downwards, so cartesian (x, y) is slot (-y, x): (0, 1) becomes (-2,
            // 0) here.
            Assert.That(SideHelper.FromEquipSlotOffset(new(-offset.y * 2, offset.x)), Is.EqualTo(side));
        }
        Assert.That(() => SideHelper.ToDirectionVector(Side.All, true), Throws.Exception.With.Message.EqualTo("Не поддерживаемое направление All"));
    }

    /// <summary>
    /// Empty cells widen a row but are no slots: the first deck has rows of 1+3+1 and 2+2+1, so 5
    /// columns and 10 - 2 = 8 slots.
    /// </summary>
    [TestCase("e1s3e1|s2u1,2s1", 2, 5, 8), TestCase("s1|s1", 2, 1, 2), TestCase("u2,3p1", 1, 4, 4), TestCase("s", 1, 0, 0), TestCase("", 0, 0, 0)]
    public void A_deck_is_the_same_after_writing_and_reading(string text, int rows, int columns, int slots)
    {
        var grid = ShipGridTemplateConverter.Read(text);
        Assert.That((grid.size, grid.slots.Length), Is.EqualTo((new Vector2Int(rows, columns), slots)));
        Assert.That(ShipGridTemplateConverter.Read(ShipGridTemplateConverter.Write(grid)).slots, Is.EqualTo(grid.slots));
    }

    /// <summary>
    /// Rows must be equally wide, and the row named in the message counts from 0. In the second
    /// text the space is read as a slot type.
    /// </summary>
    [TestCase("s3|s2", "Разное количество слотов в разных строках. Id: editor Строка: 1"), TestCase("s1 s1", "Invalid SlotTemplateType: data= ")]
    public void A_deck_with_a_fault_is_refused(string text, string message) =>
        Assert.That(() => ShipGridTemplateConverter.Read(text), Throws.Exception.With.Message.EqualTo(message));
}
