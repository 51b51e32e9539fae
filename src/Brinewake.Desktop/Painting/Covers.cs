using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The frozen pictures behind open dialogs.</summary>
sealed class Covers
{
    readonly Dictionary<Blur, SKImage> pictures = [];
    readonly List<Blur> gone = [];

    public SKImage? this[Blur blur]
    {
        get => pictures.GetValueOrDefault(blur);
        set
        {
            pictures.GetValueOrDefault(blur)?.Dispose();
            if (value != null) pictures[blur] = value; else pictures.Remove(blur);
        }
    }

    /// <summary>A dialog that closed and opens again must not show the old picture.</summary>
    public void DropUnused()
    {
        if (pictures.Count == 0) return;
        foreach (var blur in pictures.Keys) if (!blur.Exists() || !blur.Running) gone.Add(blur);
        foreach (var blur in gone) this[blur] = null;
        gone.Clear();
    }

    public void Forget()
    {
        foreach (var picture in pictures.Values) picture.Dispose();
        pictures.Clear();
    }
}
