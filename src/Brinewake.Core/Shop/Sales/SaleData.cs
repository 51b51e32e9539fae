namespace Brinewake.Core.Shop.Sales;

/// <summary>The player's record of a sale.</summary>
public sealed class SaleData
{
    /// <summary>The trigger that started the running sale; empty if it is not running.</summary>
    public string activeTrigger = "";
    public List<string> usedTriggers = [];
    /// <summary>0 if it has no end.</summary>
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

    /// <param name="repeatable">Whether the same trigger may start the sale again.</param>
    public void End(bool repeatable)
    {
        if (repeatable) usedTriggers.Remove(activeTrigger);
        (activeTrigger, timerEnds) = ("", 0);
    }
}
