namespace Brinewake.Core.Services;

/// <summary>How services outside the game answer. Players have none; developers can simulate them.</summary>
public enum ServiceAnswers
{
    [Name("none")] None,
    [Name("work")] Work,
    [Name("fail")] Fail,
    [Name("late")] Late,
}
