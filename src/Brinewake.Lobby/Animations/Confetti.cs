namespace Brinewake.Lobby.Animations;

/// <summary>Confetti that is thrown up when its object appears, spreads over the whole area and then goes on falling.</summary>
public sealed class Confetti : Particles
{
    /// <summary>Pieces appear and vanish this far outside the area.</summary>
    const float Margin = 40;
    /// <summary>The share of the way up that is left is divided by e this often each second.</summary>
    const float Drag = 3.2f;

    /// <param name="Goal">Where it would fly without falling, as a share of the area.</param>
    sealed record Scrap(Rect Piece, Vector2 Goal, float Delay, float Speed, float Sway, float Spin);

    Scrap[] scraps = [];
    float time;
    bool isFlying;

    public int count = 90;
    public Vector2 size = new(10, 24), speed = new(60, 190);
    /// <summary>Where it is thrown from, as a share of the area. Every other piece comes from the opposite side.</summary>
    public Vector2 source;
    public bool startsAtOnce = true;
    public string[] paints = ["scrap.orange", "scrap.red", "scrap.green", "scrap.blue", "scrap.cream"];

    protected override void OnCreated()
    {
        var random = World.Random.Effects;
        scraps = [.. Enumerable.Range(0, count).Select(i =>
        {
            var piece = MakePiece(random.Range(size.X, size.Y), random.Range(size.X, size.Y), paints);
            // The golden ratio spreads consecutive pieces evenly.
            var goal = new Vector2((i + 1) * 0.618034f % 1, random.Range(0.3f, 1.1f));
            return new Scrap(piece, goal, random.Range(0, 0.25f), random.Range(speed.X, speed.Y), random.Range(10f, 40f), random.Range(-120f, 120f));
        })];
    }

    protected override void OnEnabled()
    {
        if (startsAtOnce) Play();
    }

    public override void Play()
    {
        time = 0;
        Show(!World.Display.ReducedMotion);
        Fly();
    }

    public override void Stop() => Show(false);

    void Show(bool value)
    {
        isFlying = value;
        foreach (var scrap in scraps) scrap.Piece.Object.Active = value;
    }

    protected override void OnFrame(float seconds)
    {
        if (!isFlying) return;
        time += seconds;
        Fly();
    }

    void Fly()
    {
        var area = Rect.Size;
        for (var i = 0; i < scraps.Length; i++)
        {
            var (piece, goal, delay, speed, sway, spin) = scraps[i];
            var flown = MathF.Max(0, time - delay);
            var start = i % 2 == 0 ? source : source with { X = 1 - source.X };
            var at = Vector2.Lerp(start, goal, 1 - MathF.Exp(-Drag * flown)) * area - new Vector2(0, speed * flown);
            // What has fallen out of the area returns from above.
            if (at.Y < -Margin) at.Y = area.Y + Margin + (at.Y + Margin) % (area.Y + 2 * Margin);
            piece.Offset = at - area / 2 + new Vector2(sway * MathF.Sin(flown * 2 + i) * MathF.Min(1, flown), 0);
            piece.Object.Angles = new(0, 0, spin * flown + 57 * i);
            // It turns over while it flies.
            piece.Object.Scale = new(1, 0.25f + 0.75f * MathF.Abs(MathF.Cos(flown * (2 + i % 3) + i)), 1);
        }
    }
}
