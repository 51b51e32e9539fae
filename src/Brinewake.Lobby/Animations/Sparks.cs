/*
 * Creates its pieces once, hidden, and reuses them for each flight. Play shows them and runs a
 * tween that moves and shrinks them through Fly. At its end they are hidden, and then Ended is
 * raised.
 */
namespace Brinewake.Lobby.Animations;

/// <summary>Sparks that fly apart from the middle of their object and go out.</summary>
public sealed class Sparks : Particles
{
    (Rect Piece, Vector2 Way, float Size)[] sparks = [];
    Tween? flight;

    public int count = 6;
    /// <summary>Distance, initial size and duration.</summary>
    public float reach = 68, size = 20, seconds = 0.4f;
    /// <summary>How much smaller some sparks are than others, and how much shorter their ways.</summary>
    public float spread;
    /// <summary>Instead of plain dots.</summary>
    public Sprite? sprite;
    /// <summary>
    /// Used for the sprite only, not for plain dots.
    /// </summary>
    public Colour colour;

    public event Action? Ended;

    protected override void OnCreated()
    {
        var random = World.Random.Effects;
        // A random first angle turns the whole ring, while the distances between the pieces stay
        // even: six sparks are 60 degrees apart.
        var first = random.Range(0, MathF.Tau);
        sparks = [.. Enumerable.Range(0, count).Select(i =>
        {
            var turn = first + i * MathF.Tau / count;
            // With a spread of 0.25, ways are between 75 and 100 percent of the reach.
            var way = new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * reach * (1 - random.Range(0, spread));
            return (MakeSpark(), way, size * (1 - random.Range(0, spread)));
        })];
    }

    Rect MakeSpark()
    {
        var spark = MakePiece(size, size, "spark");
        if (sprite == null) return spark;
        spark.Paint = null;
        (spark.Object.Add<Image>().Sprite, spark.Object.Get<Image>()!.Colour) = (sprite, colour);
        return spark;
    }

    public override void Play()
    {
        // A flight that is still running must not move the pieces along with the new one.
        Stop();
        foreach (var (piece, _, _) in sparks) piece.Object.Active = true;
        flight = Tween(0, 1, seconds, Fly).Sparing().Then(() =>
        {
            Stop();
            Ended?.Invoke();
        });
    }

    void Fly(float time)
    {
        foreach (var (piece, way, largest) in sparks)
        {
            // Halfway through the time, a piece has covered 75 percent of its way and still has 75
            // percent of its size.
            piece.Offset = way * Ease.OutQuad(time);
            piece.Width = piece.Height = largest * (1 - time * time);
        }
    }

    public override void Stop()
    {
        flight?.Stop();
        foreach (var (piece, _, _) in sparks) piece.Object.Active = false;
    }
}
