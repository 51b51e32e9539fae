/*
 * Adds nothing to its base. DialogPatchNotes copies it for each note.
 */
namespace Brinewake.Lobby.News;

public sealed class NewsCard : CommonDataBlock;
