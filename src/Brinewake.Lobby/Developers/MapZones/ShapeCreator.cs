namespace Brinewake.Lobby.Developers.MapZones;

/// <summary>Draws a zone's outline and area.</summary>
public sealed class ShapeCreator : Component
{
    const float FadeTime = 0.1f, FadeMin = 0, FadeMax = 0.5f;
    Tween? fade;

    public required Patch meshRenderer;
    /// <summary>Defined in its own plane and rotated into that of the map.</summary>
    public required Engine.Space.Line line;

    /// <summary>In the zone's local space.</summary>
    public List<Vector3> shape { get; } = [];
    /// <summary>The area that the pointer can hit.</summary>
    public FlatMesh meshCollider { get; private set; } = FlatMesh.Empty;

    public void UpdateMeshDisplay()
    {
        meshCollider = Triangulator.Triangulate(shape);
        meshRenderer.Points = [.. meshCollider.Vertices];
        line.Points = [.. meshCollider.Vertices.Select(vertex => new Vector3(vertex.X, vertex.Z, 0))];
    }

    float Alpha
    {
        get => meshRenderer.Colour.A / 255f;
        set => meshRenderer.Colour = meshRenderer.Colour with { A = (byte)MathF.Round(value * 255) };
    }

    public void FadeIn() => Fade(FadeMax, (FadeMax - Alpha) * FadeTime * 2);
    public void FadeOut() => Fade(FadeMin, Alpha * FadeTime * 2);

    void Fade(float to, float seconds)
    {
        fade?.Stop();
        fade = Tween(Alpha, to, Math.Max(0, seconds), alpha =>
        {
            Alpha = alpha;
            UpdateMeshDisplay();
        });
    }
}
