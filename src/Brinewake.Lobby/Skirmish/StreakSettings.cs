namespace Brinewake.Lobby.Skirmish;

/// <summary>The series of victories needed for a chest, as markers with lines between them.</summary>
public sealed class StreakSettings : Component
{
    public required Template<StreakMarker> markerPrefab;
    /// <summary>Used for victories that a defeat has cancelled.</summary>
    public Template<StreakMarker>? defeatMarkerPrefab;
    public required Template<Image> linePrefab;
    public required SceneObject seriesContainer;
    /// <summary>Shows the progress as a number, too.</summary>
    public Text? count;
    public Colour lineColor = Colour.FromHex("#FFCB45");

    public StreakMarker[] CreatedMarkers { get; private set; } = [];
    /// <summary>Each line ends at the marker with the next index.</summary>
    public Image[] CreatedLines { get; private set; } = [];

    /// <param name="lost">Whether the victories so far have been lost.</param>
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

    /// <summary>Replaces a lost victory's marker by that of a victory.</summary>
    public StreakMarker Restore(int index)
    {
        var (lost, regained) = (CreatedMarkers[index].Object, markerPrefab.Copy(seriesContainer));
        regained.Object.Index = lost.Index;
        lost.Destroy();
        CreatedMarkers[index] = regained;
        return Reach(index);
    }

    public StreakMarker Reach(int index)
    {
        CreatedMarkers[index].IsOn = true;
        if (index > 0) CreatedLines[index - 1].Colour = lineColor;
        return CreatedMarkers[index];
    }
}
