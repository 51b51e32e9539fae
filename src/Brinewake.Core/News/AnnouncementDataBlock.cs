/*
 * Holds one block of an announcement, a text id between two images that start as empty objects
 * rather than null.
 */
namespace Brinewake.Core.News;

public sealed class AnnouncementDataBlock
{
    [Column("text_id")] public string text = "";
    [Column("left_image")] public PatchNoteTemplate.ImageData leftImage = new();
    [Column("right_image")] public PatchNoteTemplate.ImageData rightImage = new();
    [Column("pass_booster_params")] public bool passBoosterParams;
}
