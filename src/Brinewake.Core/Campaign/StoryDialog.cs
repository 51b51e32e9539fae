/*
 * Walks through the phrases with a cursor: GetNextPhrase returns null after the last one, and goes
 * on doing so until Reset.
 */
namespace Brinewake.Core.Campaign;

/// <summary>A conversation, shown phrase by phrase.</summary>
public sealed class StoryDialog(string id, IReadOnlyList<DialogPhraseTemplate> phrases)
{
    public readonly string id = id;
    public readonly IReadOnlyList<DialogPhraseTemplate> phrases = phrases;
    int currentPhrase;

    public DialogPhraseTemplate? GetNextPhrase() => currentPhrase < phrases.Count ? phrases[currentPhrase++] : null;
    public void Reset() => currentPhrase = 0;
}
