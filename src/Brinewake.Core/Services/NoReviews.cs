namespace Brinewake.Core.Services;

/// <summary>This edition has no such place, and nobody is sent looking for one.</summary>
public sealed class NoReviews(IRoutineRunner runner) : IReviews
{
    public void Ask(Action<bool> onAnswer) => runner.StartRoutine(Answer(onAnswer));

    static IEnumerator<Wait> Answer(Action<bool> onAnswer)
    {
        yield return Wait.Frame;
        onAnswer(true);
    }
}
