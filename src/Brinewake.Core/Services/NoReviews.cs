namespace Brinewake.Core.Services;

/// <summary>Answers as if the player had reviewed the game, since this version has no place for reviews.</summary>
public sealed class NoReviews(IRoutineRunner runner) : IReviews
{
    public void Ask(Action<bool> onAnswer) => runner.StartRoutine(Answer(onAnswer));

    static IEnumerator<Wait> Answer(Action<bool> onAnswer)
    {
        yield return Wait.Frame;
        onAnswer(true);
    }
}
