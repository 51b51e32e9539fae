/*
 * Holds a hull's boxes, any of which may be missing, and hands out those of one side. To help with
 * fitting, OnFrame outlines them when showBoxes is first on, keeps the outlines in a list and
 * afterwards only switches them on or off.
 */
using Line = Brinewake.Engine.Space.Line;

namespace Brinewake.Battle.Ships.Models;

/// <summary>The collision boxes of a hull by side. Hooks and side guns aim at them.</summary>
public sealed class ShipColliders : Component
{
    static readonly Colour red = new(255, 0, 0), green = new(0, 255, 0), blue = new(0, 0, 255), yellow = new(255, 235, 4), cyan = new(0, 255, 255);

    public BoxVolume? deckMain, deckLeft, deckRight, stern, bow, boardLeft, boardRight, boardFrontLeft, boardFrontRight;
    /// <summary>Draws the boxes, to help fit them to a hull.</summary>
    public bool showBoxes;
    readonly List<SceneObject> drawings = [];

    /// <summary>
    /// Leaves out the front box, which GetSideColliders includes. Null if the hull has no such box.
    /// </summary>
    public BoxVolume? GetSideBoardCollider(bool left) => left ? boardLeft : boardRight;

    public IEnumerable<BoxVolume> GetSideColliders(bool left)
    {
        BoxVolume?[] side = left ? [boardLeft, boardFrontLeft] : [boardRight, boardFrontRight];
        // OfType drops the nulls, so a side without a front box yields one box and a side with
        // neither yields none.
        return side.OfType<BoxVolume>();
    }

    protected override void OnFrame(float seconds)
    {
        // Outlines are built only while the list is empty, so a box assigned after that gets none.
        if (showBoxes && drawings.Count == 0)
        {
            Draw(red, deckMain, deckLeft, deckRight);
            Draw(green, bow);
            Draw(blue, stern);
            Draw(yellow, boardLeft, boardRight);
            Draw(cyan, boardFrontLeft, boardFrontRight);
        }
        foreach (var drawing in drawings) drawing.Active = showBoxes;
    }

    void Draw(Colour colour, params BoxVolume?[] boxes)
    {
        // One continuous line along all edges. Some are drawn twice.
        Vector3[] corners =
        [
            new(-1, -1, -1), new(1, -1, -1), new(1, -1, 1), new(-1, -1, 1), new(-1, -1, -1), new(-1, 1, -1), new(1, 1, -1), new(1, -1, -1),
            new(1, 1, -1), new(1, 1, 1), new(1, -1, 1), new(1, 1, 1), new(-1, 1, 1), new(-1, -1, 1), new(-1, 1, 1), new(-1, 1, -1),
        ];
        foreach (var box in boxes.OfType<BoxVolume>())
        {
            // The line is a child of its box. Corners of -1 and 1 are scaled by half the size: a
            // box 4 wide, centred on 0, gets X values of -2 and 2.
            var line = new SceneObject(World, "Box", box.Object).Add<Line>();
            (line.Colour, line.Width, line.Points) = (colour, 0.04f, [.. corners.Select(corner => box.Centre + corner * box.Size / 2)]);
            drawings.Add(line.Object);
        }
    }
}
