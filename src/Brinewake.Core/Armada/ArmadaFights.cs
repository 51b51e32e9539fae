namespace Brinewake.Core.Armada;

/// <summary>The armadas that the player may still begin. They come back one by one.</summary>
static class ArmadaFights
{
    /// <param name="addedLastTime">From when the next one is counted.</param>
    public static void Take(ref int available, ref long addedLastTime)
    {
        if (available >= GameParameters.ArmadaTotalFights) addedLastTime = Utils.GetCurrentTime();
        available--;
    }

    public static void Refill(ref int available, ref long addedLastTime)
    {
        var (now, period) = (Utils.GetCurrentTime(), Math.Max(1, Utils.GetTime(GameParameters.ArmadaFightCooldownTime)));
        if (addedLastTime == 0) addedLastTime = now;
        while (now - addedLastTime >= period)
        {
            if (available >= GameParameters.ArmadaTotalFights)
            {
                addedLastTime = 0;
                return;
            }
            addedLastTime += period;
            available++;
        }
    }
}
