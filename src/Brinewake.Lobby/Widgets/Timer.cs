namespace Brinewake.Lobby.Widgets;

/// <summary>Counts down to a time of the server's clock. How the seconds are written is up to the caller.</summary>
public sealed class Timer : Component
{
    Routine? updating;
    Func<long, string>? timerFunction;
    Action? onEndAction;
    long targetTime;
    bool needToStartOnEnable;
    Colour usualColour;

    public required Text timerText;
    /// <summary>Left out, the last hour looks like all others.</summary>
    public Colour lastHourColour;

    protected override void OnCreated() => usualColour = timerText.Colour;

    public void StartTimer(DateTime targetTime, Func<long, string> timerFunction, Action? endCallback = null) => StartTimer(Utils.GetTime(targetTime), timerFunction, endCallback);

    /// <summary>Hidden, it begins when it is shown.</summary>
    public void StartTimer(long targetTime, Func<long, string> timerFunction, Action? endCallback = null)
    {
        updating?.Stop();
        (this.targetTime, this.timerFunction, onEndAction) = (targetTime, timerFunction, endCallback);
        if (Object.InUse) updating = Run(UpdateTimer());
        else needToStartOnEnable = true;
    }

    protected override void OnEnabled()
    {
        if (!needToStartOnEnable || timerFunction == null) return;
        needToStartOnEnable = false;
        updating = Run(UpdateTimer());
    }

    protected override void OnDisabled() => needToStartOnEnable = updating is { Done: false };

    IEnumerator<Wait> UpdateTimer()
    {
        for (long left; (left = Utils.GetTimeLeft(targetTime)) > 0;)
        {
            timerText.Value = timerFunction!(left);
            if (lastHourColour.A > 0) timerText.Colour = left < Utils.SECONDS_IN_HOUR ? lastHourColour : usualColour;
            yield return Wait.Seconds(1);
        }
        onEndAction?.Invoke();
    }
}
