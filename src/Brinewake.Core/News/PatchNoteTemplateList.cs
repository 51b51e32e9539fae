/*
 * Indexes patch notes by version: ItemAdded files a note under its newsVersion, OnClear empties
 * the index, and GetNotesByVersion reads it.
 */
namespace Brinewake.Core.News;

public sealed class PatchNoteTemplateList : AbstractTemplateList<PatchNoteTemplateList, PatchNoteTemplate>
{
    readonly Dictionary<int, List<PatchNoteTemplate>> notesByVersion = [];

    public override bool UseOldDeserialization => false;

    /// <summary>
    /// Null, not an empty list, for a version without notes.
    /// </summary>
    public static List<PatchNoteTemplate>? GetNotesByVersion(int version) => Instance.notesByVersion.GetValueOrDefault(version);

    protected override void ItemAdded(PatchNoteTemplate item) => notesByVersion.Entry(item.newsVersion).Add(item);
    protected override void OnClear() => notesByVersion.Clear();
}
