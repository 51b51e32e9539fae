namespace Brinewake.Battle.TextLog;

/// <summary>One line of the log. Equal steps in a row become one with the time of the first and the last.</summary>
public class LogStep(float time, string value = "")
{
    public readonly float time = MathF.Ceiling(time * 100) / 100;
    public float timeMax = -1;
    public int combinedCount = 1;

    /// <summary>It stands in an earlier line.</summary>
    public bool Combined { get; private set; }
    protected virtual string Value => value;
    public string Result => timeMax > 0 ? $"{time}-{timeMax} [{combinedCount}] {Value}" : $"{time} {Value}";

    /// <summary>Takes a later step into this one if both tell the same.</summary>
    public bool TryCombine(LogStep later)
    {
        if (later.GetType() != GetType() || !TakeOver(later)) return false;
        timeMax = later.time;
        return later.Combined = true;
    }

    protected virtual bool TakeOver(LogStep later) => later.Value == Value;
}
