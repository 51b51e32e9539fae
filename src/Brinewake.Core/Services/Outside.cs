namespace Brinewake.Core.Services;

/// <summary>
/// Stands where services outside the game could be. Each question is answered on the main thread, in a later frame, exactly once;
/// nothing leaves the machine.
/// </summary>
public sealed class Outside
{
    public const double LateSeconds = 15;

    static readonly PerWorld<Outside> current = new();
    public static Outside Current => current.Value;

    public ServiceAnswers Answers { get; set; }
    /// <summary>What could carry data of the player away, so that he is asked first.</summary>
    public bool IsThere => Answers != ServiceAnswers.None;

    public void Ask(Action works, Action fails)
    {
        var world = World.Current;
        AnswerAt(world, world.RealTime + (Answers == ServiceAnswers.Late ? LateSeconds : 0), Answers == ServiceAnswers.Fail ? fails : works);
    }

    public Task<T> Ask<T>(Func<T> answer)
    {
        var asked = new TaskCompletionSource<T>();
        Ask(() => asked.SetResult(answer()), () => asked.SetException(new IOException("The service does not answer")));
        return asked.Task;
    }

    static void AnswerAt(World world, double time, Action answer) => world.Post(() =>
    {
        if (world.RealTime < time) AnswerAt(world, time, answer);
        else answer();
    });
}
