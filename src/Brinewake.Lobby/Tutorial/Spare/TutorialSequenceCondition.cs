/*
 * Compares the profile's tutorialSequenceIndex, as the left operand, with tutorialSequenceReached
 * by the chosen comparison.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class TutorialSequenceCondition : Component, IRunCondition
{
    public int tutorialSequenceReached;
    public Compare compare;

    public bool Check() => compare.Holds(UserProfile.Instance.tutorialSequenceIndex, tutorialSequenceReached);
}
