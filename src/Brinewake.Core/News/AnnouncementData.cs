/*
 * Holds an announcement's header image and content blocks, empty rather than null by default.
 */
namespace Brinewake.Core.News;

public sealed class AnnouncementData
{
    [Column("header_img")] public string headerImage = "";
    [Column("content")] public AnnouncementDataBlock[] content = [];
}
