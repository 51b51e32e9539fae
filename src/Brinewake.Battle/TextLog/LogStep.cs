namespace Brinewake.Battle.TextLog;

/// <summary>One line of the log. Equal steps in a row are combined into one line with the first and last time.</summary>
public class LogStep(float time, string value = "")
{
    public readonly float time = MathF.Ceiling(time * 100) / 100;
    public float timeMax = -1;
    public int combinedCount = 1;

    /// <summary>Already contained in an earlier line.</summary>
    public bool Combined { get; private set; }
    protected virtual string Value => value;
    public string Result => timeMax > 0 ? $"{time}-{timeMax} [{combinedCount}] {Value}" : $"{time} {Value}";

    /// <summary>Adds a later step to this one if both say the same.</summary>
    public bool TryCombine(LogStep later)
    {
        if (later.GetType() != GetType() || !TakeOver(later)) return false;
        timeMax = later.time;
        return later.Combined = true;
    }

    protected virtual bool TakeOver(LogStep later) => later.Value == Value;
}
