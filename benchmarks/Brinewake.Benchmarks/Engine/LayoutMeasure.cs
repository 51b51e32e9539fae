/*
 * Builds a grid of cards in a world without content and times single operations on it. The figures
 * share this one scene and are yielded in turn, so each starts from the state that the one before
 * has left.
 */
namespace Brinewake.Benchmarks.Engine;

/// <summary>A long list of cards: a full layout, a layout after one text has changed, and a search for the element under the pointer.</summary>
sealed class LayoutMeasure : IMeasure
{
    /// <summary>
    /// A card has 18 places: itself, two for each of its 8 rows, and one for the text. 56 cards
    /// make 1,008.
    /// </summary>
    const int Cards = 56, Rows = 8;

    public string Name => "Engine: layout of 1,000 places";

    public IEnumerable<Figure> Run()
    {
        using var game = new Headless(Content.Empty);
        var list = Place(game.Screen, Stack.Grid);
        (list.Columns, list.Gap, list.Cell) = (10, 8, new(180, 200));
        var texts = Enumerable.Range(0, Cards).Select(_ => Card(list.Object)).ToList();
        // Lets the new scene settle, so that the first layout isn't part of a measurement.
        game.Frames(2);

        var number = 0;
        // The gap alternates between 8 and 9. Setting the same value again might leave nothing to
        // lay out.
        yield return new("everything anew", Rounds.Time(() => { list.Gap = 17 - list.Gap; game.World.Ui.Settle(); }), "us");
        // The text starts as "10:00", so even the first call changes it, and the two values differ
        // in length.
        yield return new("one text changes",
            Rounds.Time(() => { texts[7].Value = number++ % 2 == 0 ? "9:59" : "10:00"; game.World.Ui.Settle(); }), "us");
        yield return new("what lies under a point", Rounds.Time(() => game.World.Ui.Hit(new(600, 300))), "us");
        yield return new("allocated by a frame in which nothing changes", Rounds.Bytes(() => game.World.Frame(0.001f)), "bytes", AtMost: 0);
    }

    static Text Card(SceneObject list)
    {
        var card = Place(list, Stack.Column);
        for (var i = 0; i < Rows; i++) Place(Place(card.Object, Stack.Row).Object, Stack.Box).Grow = 1;
        card.Object.Add<Button>();
        var text = Place(card.Object, Stack.Box).Object.Add<Text>();
        text.Value = "10:00";
        return text;
    }

    static Rect Place(SceneObject parent, Stack stack)
    {
        var rect = new SceneObject(parent.World, "place", parent).AddRect();
        rect.Stack = stack;
        return rect;
    }
}
