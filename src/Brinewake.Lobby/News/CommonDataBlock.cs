using ImageData = Brinewake.Core.News.PatchNoteTemplate.ImageData;

namespace Brinewake.Lobby.News;

/// <summary>One block of an announcement: a text with optional pictures on its left and right.</summary>
public class CommonDataBlock : Component
{
    public required LocalizationKey text;
    public required Image leftImage, rightImage;
    /// <summary>Reserve the space for the pictures, also before they have been loaded.</summary>
    public required Rect leftImageLayoutElement, rightImageLayoutElement;
    public float maxWidth = 976, minTextWidth = 400;
    public Vector2 defaultImageSize = new(150);

    public void Setup(string textKey, string[]? parameters = null, ImageData? left = null, ImageData? right = null)
    {
        text.Object.Active = textKey.Length > 0;
        text.SetTextId(textKey);
        if (textKey.Length > 0) text.Localize(parameters ?? []);
        UtilsUI.Load(leftImage, left?.path ?? "");
        UtilsUI.Load(rightImage, right?.path ?? "");
        Place(left, right);
    }

    static bool IsUsed(ImageData? picture) => !string.IsNullOrEmpty(picture?.path);

    /// <summary>Pictures too wide for the row are scaled down in width, and the height grows by the same factor.</summary>
    void Place(ImageData? left, ImageData? right)
    {
        var (leftSize, rightSize) = (SizeOf(left), SizeOf(right));
        var total = leftSize.X + rightSize.X + (text.Object.Active ? minTextWidth : 0);
        var shrink = MathF.Max(1, total / maxWidth);
        Apply(leftImageLayoutElement, leftSize, shrink);
        Apply(rightImageLayoutElement, rightSize, shrink);
    }

    Vector2 SizeOf(ImageData? picture) => !IsUsed(picture) ? Vector2.Zero
        : new(picture!.width > 0 ? picture.width : defaultImageSize.X, picture.height > 0 ? picture.height : defaultImageSize.Y);

    static void Apply(Rect element, Vector2 size, float shrink)
    {
        element.Object.Active = size != Vector2.Zero;
        (element.Width, element.Height) = (size.X / shrink, size.Y * shrink);
    }
}
