/*
 * Groups phrases by dialog id as rows are added, keeping their order. GetDialog wraps a group in a
 * new StoryDialog on each call, so every reader has its own place in the conversation.
 */
namespace Brinewake.Core.Campaign;

public sealed class DialogsTemplateList : AbstractTemplateList<DialogsTemplateList, DialogPhraseTemplate>
{
    readonly Dictionary<string, List<DialogPhraseTemplate>> dialogs = [];

    /// <summary>The dialog, at its first phrase.</summary>
    public StoryDialog? GetDialog(string id) => dialogs.TryGetValue(id, out var phrases) ? new(id, phrases) : null;
    public bool DialogExists(string id) => dialogs.ContainsKey(id);

    protected override void ItemAdded(DialogPhraseTemplate item) => dialogs.Entry(item.dialogId).Add(item);
    protected override void OnClear() => dialogs.Clear();
}
