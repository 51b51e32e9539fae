namespace Brinewake.Core.Shop.Sales;

/// <summary>A sale as the player has had it.</summary>
public sealed class SaleData
{
    /// <summary>What started the sale that runs; empty while none does.</summary>
    public string activeTrigger = "";
    public List<string> usedTriggers = [];
    /// <summary>0: without end.</summary>
    public long timerEnds;
    public bool used;

    public SaleData() { }

    public SaleData(long endTime, string triggerId)
    {
        timerEnds = endTime;
        ActivateTrigger(triggerId);
    }

    public void ActivateTrigger(string triggerId)
    {
        activeTrigger = triggerId;
        if (!usedTriggers.Contains(triggerId)) usedTriggers.Add(triggerId);
    }

    public void Use() => used = true;

    /// <param name="repeatable">The same trigger may start the sale again.</param>
    public void End(bool repeatable)
    {
        if (repeatable) usedTriggers.Remove(activeTrigger);
        (activeTrigger, timerEnds) = ("", 0);
    }
}
