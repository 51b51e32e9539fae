namespace Brinewake.Lobby.Campaign.Map;

/// <summary>A marker above a point at sea, with a base that floats on the water.</summary>
public abstract class MapMarker : Component
{
    protected const float FadeSeconds = 1;
    const float WholeFrom = 0.5f;

    SceneObject? foundationObject;
    Model[] maskRenderer3D = [];

    /// <summary>Contains one group for each state of the marker.</summary>
    public required CanvasGroupSwapper markerSwapper;
    public required Template<SceneObject> foundation3dTemplate;
    /// <summary>Details that are hidden when zoomed out.</summary>
    public Group? maskImage2D;

    public void InstantiateFoundation(SceneObject sea, Vector3 position)
    {
        foundationObject = foundation3dTemplate.Copy(sea);
        foundationObject.WorldPosition = position;
        maskRenderer3D = [.. foundationObject.FindAll<Model>()];
    }

    /// <param name="value">0 when zoomed out, 1 when close.</param>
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
