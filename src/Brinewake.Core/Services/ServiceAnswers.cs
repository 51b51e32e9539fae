namespace Brinewake.Core.Services;

/// <summary>How the services outside the game answer. Players have none of them; a developer can pretend otherwise.</summary>
public enum ServiceAnswers
{
    [Name("none")] None,
    [Name("work")] Work,
    [Name("fail")] Fail,
    [Name("late")] Late,
}
