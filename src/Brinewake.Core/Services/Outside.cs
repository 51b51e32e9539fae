namespace Brinewake.Core.Services;

/// <summary>
/// Stands in for services outside the game. Every request is answered on the main thread, in a later frame, exactly once. Nothing leaves the machine.
/// </summary>
public sealed class Outside
{
    public const double LateSeconds = 15;

    static readonly PerWorld<Outside> current = new();
    public static Outside Current => current.Value;

    public ServiceAnswers Answers { get; set; }
    /// <summary>Whether services are simulated that could send the player's data away, so that he must be asked first.</summary>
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
