namespace Brinewake.Lobby.Animations;

/// <summary>Sparks that fly apart once and disappear.</summary>
public sealed class Sparks : Component
{
    public int count = 6;
    /// <summary>Distance, initial size and duration.</summary>
    public float reach = 68, size = 20, seconds = 0.4f;

    protected override void OnCreated()
    {
        var first = World.Random.Effects.Range(0, MathF.Tau);
        var sparks = Enumerable.Range(0, count).Select(i => (Make(), Turn: first + i * MathF.Tau / count)).ToArray();
        Tween(0, 1, seconds, time =>
        {
            foreach (var (spark, turn) in sparks)
            {
                spark.Offset = new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * reach * Ease.OutQuad(time);
                spark.Width = spark.Height = size * (1 - time * time);
            }
        }).Sparing().Then(Object.Destroy);
    }

    Rect Make()
    {
        var rect = new SceneObject(World, "Spark", Object).AddRect();
        (rect.Place, rect.Pivot, rect.Paint) = (Place.Parse("center", null), new(0.5f), "spark");
        return rect;
    }
}
