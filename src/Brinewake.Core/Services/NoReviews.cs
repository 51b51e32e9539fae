namespace Brinewake.Core.Services;

/// <summary>Reports that reviews are not possible, since this version has no place for them.</summary>
public sealed class NoReviews(IRoutineRunner runner) : IReviews
{
    public void Ask(Action<bool> onAnswer) => runner.StartRoutine(Answer(onAnswer));

    static IEnumerator<Wait> Answer(Action<bool> onAnswer)
    {
        yield return Wait.Frame;
        onAnswer(true);
    }
}
