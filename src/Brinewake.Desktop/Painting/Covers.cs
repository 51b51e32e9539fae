using SkiaSharp;

namespace Brinewake.Desktop.Painting;

/// <summary>The frozen pictures behind open dialogs.</summary>
sealed class Covers
{
    readonly Dictionary<Blur, (SKImage Image, int Picture)> pictures = [];
    readonly List<Blur> gone = [];

    public SKImage? this[Blur blur]
    {
        get => pictures.TryGetValue(blur, out var kept) && kept.Picture == blur.Picture ? kept.Image : null;
        set
        {
            pictures.GetValueOrDefault(blur).Image?.Dispose();
            if (value != null) pictures[blur] = (value, blur.Picture); else pictures.Remove(blur);
        }
    }

    /// <summary>The last picture, even if a newer one is wanted.</summary>
    public SKImage? Last(Blur blur) => pictures.GetValueOrDefault(blur).Image;

    /// <summary>Hands over the last picture, even if a newer one is wanted.</summary>
    public SKImage? TakeOut(Blur blur) => pictures.Remove(blur, out var kept) ? kept.Image : null;

    /// <summary>Removes the pictures of closed dialogs, so that they do not show an old one when they open again.</summary>
    public void DropUnused()
    {
        if (pictures.Count == 0) return;
        foreach (var blur in pictures.Keys) if (!blur.Exists() || !blur.Running) gone.Add(blur);
        foreach (var blur in gone) this[blur] = null;
        gone.Clear();
    }

    public void Forget()
    {
        foreach (var kept in pictures.Values) kept.Image.Dispose();
        pictures.Clear();
    }
}
