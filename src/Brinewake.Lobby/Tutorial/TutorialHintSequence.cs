/*
 * Pairs a hint with the sequence that ShowHint runs for it.
 */
namespace Brinewake.Lobby.Tutorial;

public sealed class TutorialHintSequence
{
    public Hint hint;
    public required TutorialSequence sequence;
}
