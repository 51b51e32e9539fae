namespace Brinewake.Lobby.Animations;

/// <summary>Confetti that falls over the whole screen.</summary>
public sealed class Confetti : Component
{
    const float Margin = 40;

    sealed record Scrap(SceneObject Thing, float Speed, float Sway, float Spin, float Phase);

    Scrap[] scraps = [];
    float time;

    public int count = 90;
    public Vector2 size = new(10, 24), speed = new(60, 190);
    public string[] paints = [];

    protected override void OnCreated()
    {
        var random = World.Random.Effects;
        scraps = [.. Enumerable.Range(0, count).Select(_ => Make(random))];
    }

    protected override void OnEnabled()
    {
        foreach (var scrap in scraps) scrap.Thing.Active = !World.Display.ReducedMotion;
    }

    Scrap Make(Dice random)
    {
        var thing = new SceneObject(World, "Scrap", Object);
        var rect = thing.AddRect();
        rect.Place = Place.Parse("left top", null);
        (rect.Pivot, rect.Width, rect.Height) = (new(0.5f), random.Range(size.X, size.Y), random.Range(size.X, size.Y));
        rect.Paint = random.Pick(paints);
        return new(thing, random.Range(speed.X, speed.Y), random.Range(10f, 40f), random.Range(-120f, 120f), random.Range(0f, 1f));
    }

    protected override void OnFrame(float seconds)
    {
        time += seconds;
        var room = Rect.Size;
        for (var i = 0; i < scraps.Length; i++)
        {
            var (thing, speed, sway, spin, phase) = scraps[i];
            var way = (phase * (room.Y + 2 * Margin) + time * speed) % (room.Y + 2 * Margin);
            // The golden ratio spreads consecutive pieces evenly.
            var across = i * 0.618034f % 1 * room.X + sway * MathF.Sin(time * 2 + i);
            thing.Rect!.Offset = new(across, Margin - way);
            thing.Angles = new(0, 0, spin * time + 57 * i);
        }
    }
}
