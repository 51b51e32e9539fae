namespace Brinewake.Battle.Effects;

/// <summary>Flames on a deck.</summary>
public sealed class Fire : Component
{
    /// <summary>Relative size just before the fire goes out.</summary>
    const float Smallest = 0.4f;
    const float DieSeconds = 0.3f;

    public required Effect fx;
    public float shapeRadiusPerNode = 0.4f;

    float fullSize = 1;
    PlayingSound? crackling;

    protected override void OnCreated() => crackling = World.Sounds.Play("fire_burns", on: Object);

    public void Init(int nodeRadius) => fx.Size = fullSize = shapeRadiusPerNode * (nodeRadius + 1);

    public void OnProgressChanged(float progress)
    {
        if (crackling != null) crackling.Volume = progress;
        if (progress <= 0) Tween(fx.Size, 0, DieSeconds, size => fx.Size = size).Then(Object.Destroy);
        else fx.Size = fullSize * (Smallest + (1 - Smallest) * progress);
    }
}
