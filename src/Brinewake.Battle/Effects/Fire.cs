namespace Brinewake.Battle.Effects;

/// <summary>Flames on a deck.</summary>
public sealed class Fire : Component
{
    /// <summary>Relative size just before the fire goes out.</summary>
    const float Smallest = 0.4f;
    const float DieSeconds = 0.3f;

    public required Effect fx;
    public float shapeRadiusPerNode = 0.4f;

    static readonly PerWorld<List<Fire>> all = new();
    float fullSize = 1;

    /// <summary>All fires of the battle.</summary>
    public static IReadOnlyList<Fire> All => all.Value;
    /// <summary>From 1 to 0, when the fire is out.</summary>
    public float Strength { get; private set; } = 1;

    protected override void OnCreated() => all.Value.Add(this);
    protected override void OnDestroyed() => all.Value.Remove(this);

    public void Init(int nodeRadius) => fx.Size = fullSize = shapeRadiusPerNode * (nodeRadius + 1);

    public void OnProgressChanged(float progress)
    {
        Strength = MathF.Max(0, progress);
        if (progress <= 0) Tween(fx.Size, 0, DieSeconds, size => fx.Size = size).Then(Object.Destroy);
        else fx.Size = fullSize * (Smallest + (1 - Smallest) * progress);
    }
}
