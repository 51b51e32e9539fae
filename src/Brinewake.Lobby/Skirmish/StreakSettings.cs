namespace Brinewake.Lobby.Skirmish;

/// <summary>A row of victories that ends in a chest.</summary>
public sealed class StreakSettings : Component
{
    public required Template<StreakMarker> markerPrefab;
    /// <summary>For victories that a defeat takes away.</summary>
    public Template<StreakMarker>? defeatMarkerPrefab;
    public required Template<Image> linePrefab;
    public required SceneObject seriesContainer;
    /// <summary>Says the same as a number.</summary>
    public Text? count;
    public Colour lineColor = Colour.FromHex("#FFCB45");

    public StreakMarker[] CreatedMarkers { get; private set; } = [];
    /// <summary>Each leads to the marker after it.</summary>
    public Image[] CreatedLines { get; private set; } = [];

    /// <param name="lost">Shows the victories so far as lost.</param>
    public void Create(int length, int reached, bool lost = false)
    {
        seriesContainer.DestroyChildren();
        if (count != null) count.Value = $"{reached} / {length}";
        (CreatedMarkers, CreatedLines) = (new StreakMarker[length], new Image[Math.Max(0, length - 1)]);
        for (var i = 0; i < length; i++)
        {
            if (i > 0) CreatedLines[i - 1] = linePrefab.Copy(seriesContainer);
            CreatedMarkers[i] = (lost && i < reached ? defeatMarkerPrefab ?? markerPrefab : markerPrefab).Copy(seriesContainer);
            if (i < reached) Reach(i);
            else CreatedMarkers[i].IsOn = false;
        }
    }

    public StreakMarker Reach(int index)
    {
        CreatedMarkers[index].IsOn = true;
        if (index > 0) CreatedLines[index - 1].Colour = lineColor;
        return CreatedMarkers[index];
    }
}
