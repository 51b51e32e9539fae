namespace Brinewake.Lobby.Widgets;

/// <summary>Counts down to a time on the server's clock. The caller formats the remaining seconds.</summary>
public sealed class Timer : Component
{
    Routine? updating;
    Func<long, string>? timerFunction;
    Action? onEndAction;
    long targetTime;
    bool isCounting;
    Colour usualColour;

    public required Text timerText;
    /// <summary>If not set, the text keeps its colour in the last hour.</summary>
    public Colour lastHourColour;

    protected override void OnCreated() => usualColour = timerText.Colour;

    public void StartTimer(DateTime targetTime, Func<long, string> timerFunction, Action? endCallback = null) =>
        StartTimer(Utils.GetTime(targetTime), timerFunction, endCallback);

    /// <summary>The countdown only runs while the object is visible, and continues whenever it is shown again.</summary>
    public void StartTimer(long targetTime, Func<long, string> timerFunction, Action? endCallback = null)
    {
        (this.targetTime, this.timerFunction, onEndAction, isCounting) = (targetTime, timerFunction, endCallback, true);
        if (Object.InUse) Count();
    }

    protected override void OnEnabled()
    {
        if (isCounting) Count();
    }

    void Count()
    {
        updating?.Stop();
        updating = Run(UpdateTimer());
    }

    IEnumerator<Wait> UpdateTimer()
    {
        for (long left; (left = Utils.GetTimeLeft(targetTime)) > 0;)
        {
            timerText.Value = timerFunction!(left);
            if (lastHourColour.A > 0) timerText.Colour = left < Utils.SECONDS_IN_HOUR ? lastHourColour : usualColour;
            yield return Wait.Seconds(1);
        }
        isCounting = false;
        onEndAction?.Invoke();
    }
}
