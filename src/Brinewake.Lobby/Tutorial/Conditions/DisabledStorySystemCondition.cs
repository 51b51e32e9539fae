/*
 * Holds unless a story dialog is shown; a null story system counts as showing none.
 */
namespace Brinewake.Lobby.Tutorial.Conditions;

public sealed class DisabledStorySystemCondition : Component, IRunCondition
{
    IStorySystem? storySystem;

    void Construct(IStorySystem? storySystem) => this.storySystem = storySystem;

    public bool Check() => storySystem is not { IsDialogShown: true };
}
