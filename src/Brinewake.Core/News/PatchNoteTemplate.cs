/*
 * Holds one row of the patch notes, with its columns mapped by name. PatchNoteTemplateList groups
 * the rows by newsVersion, so rows with the same number are shown as belonging to one version.
 */
namespace Brinewake.Core.News;

/// <summary>One entry of the patch notes, with pictures and a text.</summary>
public sealed class PatchNoteTemplate : AbstractTemplate
{
    [Column("news_version")] public int newsVersion;
    /// <summary>
    /// Starts as an ImageData with an empty path, not as null.
    /// </summary>
    [Column("left_image")] public ImageData leftImage = new();
    [Column("right_image")] public ImageData rightImage = new();
    [Column("localization_key")] public string localizationKey = "";
    [Column("left_image_width")] public float leftImageWidth;
    [Column("right_image_width")] public float rightImageWidth;
    [Column("left_image_height")] public float leftImageHeight;
    [Column("right_image_height")] public float rightImageHeight;

    public sealed class ImageData
    {
        [Column("path")] public string path = "";
        [Column("width")] public float width;
        [Column("height")] public float height;
    }
}
