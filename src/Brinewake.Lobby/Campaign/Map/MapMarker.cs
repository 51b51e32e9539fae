namespace Brinewake.Lobby.Campaign.Map;

/// <summary>A pin over a place at sea. Its foot floats there.</summary>
public abstract class MapMarker : Component
{
    protected const float FadeSeconds = 1;
    const float WholeFrom = 0.5f;

    SceneObject? foundationObject;
    Model[] maskRenderer3D = [];

    /// <summary>One group for each state of the marker.</summary>
    public required CanvasGroupSwapper markerSwapper;
    public required Template<SceneObject> foundation3dTemplate;
    /// <summary>Details that would only be in the way when seen from afar.</summary>
    public Group? maskImage2D;

    public void InstantiateFoundation(SceneObject sea, Vector3 position)
    {
        foundationObject = foundation3dTemplate.Copy(sea);
        foundationObject.WorldPosition = position;
        maskRenderer3D = [.. foundationObject.FindAll<Model>()];
    }

    /// <param name="value">0 from afar, 1 from near.</param>
    public void SetDissolveValue(float value)
    {
        var shown = Math.Min(1, value / WholeFrom);
        maskImage2D?.Alpha = shown;
        foreach (var part in maskRenderer3D) part.Colour = part.Colour with { A = (byte)(255 * shown) };
    }

    protected override void OnDestroyed()
    {
        if (foundationObject.Exists()) foundationObject.Destroy();
    }
}
