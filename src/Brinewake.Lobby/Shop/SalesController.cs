namespace Brinewake.Lobby.Shop;

/// <summary>Starts and ends sales and knows which ones are running. Both the profile and the rules service record every start and end.</summary>
public sealed class SalesController : IDisposable
{
    /// <summary>Prefix of the parameter that records an announcement, followed by its id.</summary>
    public const string Announced = "sale_announcement_";

    readonly IRoutineRunner? runner;
    Routine? nextEnd;

    public List<ISale> ActiveSales { get; } = [];
    public DiscountData? DiscountOf(string productId) =>
        ActiveSales.OfType<DiscountSale>().Select(sale => sale.GetData(productId)).FirstOrDefault(discount => discount != null);

    public SalesController(IRoutineRunner? runner)
    {
        this.runner = runner;
        GlobalEventManager.Subscribe(GlobalEvents.ProfileLoaded, OnProfileLoaded, getLastEvent: true);
        GlobalEventManager.Subscribe(GlobalEvents.ProfileDeleted, OnProfileDeleted);
        foreach (var occasion in Occasions) GlobalEventManager.Subscribe(occasion, CheckSales);
    }

    public void Dispose()
    {
        GlobalEventManager.Unsubscribe(GlobalEvents.ProfileLoaded, OnProfileLoaded);
        GlobalEventManager.Unsubscribe(GlobalEvents.ProfileDeleted, OnProfileDeleted);
        foreach (var occasion in Occasions) GlobalEventManager.Unsubscribe(occasion, CheckSales);
        nextEnd?.Stop();
    }

    static GlobalEvents[] Occasions =>
        [GlobalEvents.DialogClosed, GlobalEvents.DialogOpened, GlobalEvents.ShopPurchaseComplete, GlobalEvents.EndOfDay];

    void OnProfileLoaded(object? profile)
    {
        ActiveSales.Clear();
        CheckOutdatedSales();
        CheckSales();
    }

    void OnProfileDeleted()
    {
        ActiveSales.Clear();
        nextEnd?.Stop();
    }

    /// <summary>Removes the records of sales that are no longer in the table.</summary>
    static void CheckOutdatedSales()
    {
        List<string> outdated = [.. UserProfile.Instance.salesData.Keys.Where(id => !ShopSalesList.Contains(id))];
        if (outdated.Count == 0) return;
        outdated.ForEach(UserProfile.RemoveOutdatedSale);
        ServerConnection.RemoveOutdatedSales(outdated);
    }

    public void CheckSales()
    {
        if (UserProfile.Instance == null) return;
        var changed = ValidateActiveSales();
        var starts = CollectNewSales();
        foreach (var (sale, trigger) in starts) UserProfile.ActivateSale(sale.Template.id, trigger, sale.EndTime);
        ActiveSales.AddRange(starts.Select(start => start.Sale));
        if (starts.Count > 0) ServerConnection.ActivateSales(starts.ConvertAll(start => (start.Sale.Template.id, start.Trigger, start.Sale.EndTime)));
        if (!changed && starts.Count == 0) return;
        AwaitNextEnd();
        GlobalEventManager.SendEvent(GlobalEvents.ShopSalesChanged);
    }

    /// <summary>Ends sales that are over, and recreates those that were running in the last session.</summary>
    bool ValidateActiveSales()
    {
        if (UserProfile.Instance.salesData.Count == 0)
        {
            ActiveSales.Clear();
            return false;
        }
        List<string> ended = [];
        var known = ActiveSales.Count;
        foreach (var (id, record) in UserProfile.Instance.salesData)
        {
            if (string.IsNullOrEmpty(record.activeTrigger)) continue;
            var row = ShopSalesList.Get(id);
            if (row.singleUse && record.used || record.timerEnds != 0 && Utils.GetTimeLeft(record.timerEnds) == 0) ended.Add(id);
            else if (!ActiveSales.Exists(sale => sale.Template == row)) ActiveSales.Add(row.Create(record.activeTrigger));
        }
        foreach (var id in ended) End(ShopSalesList.Get(id));
        if (ended.Count > 0) ServerConnection.EndActiveSales(ended);
        return ended.Count > 0 || ActiveSales.Count != known;
    }

    void End(ShopSale row)
    {
        ActiveSales.RemoveAll(sale => sale.Template == row);
        UserProfile.GetSaleData(row.id)!.End(row.isReapatable);
        UserProfile.RemoveTriggerParam(Announced + row.announcementId);
    }

    /// <summary>Among sales with the same tag, only the first starts.</summary>
    List<(ISale Sale, string Trigger)> CollectNewSales()
    {
        var starts = new List<(ISale Sale, string Trigger)>();
        foreach (var row in ShopSalesList.Iterator)
        {
            if (row.singleUse && UserProfile.IsSaleUsed(row.id) || UserProfile.IsSaleActive(row.id) || FindTrigger(row) is not { } trigger) continue;
            var sale = row.Create(trigger);
            // A sale in the last second of its period would end at once and be announced again.
            if (sale.IsEnded()
                || row.tag.Length > 0 && ActiveSales.Concat(starts.Select(start => start.Sale)).Any(other => other.Template.tag == row.tag))
                continue;
            starts.Add((sale, trigger));
        }
        return starts;
    }

    /// <summary>The id of the first group of conditions that holds and has not started the sale before.</summary>
    static string? FindTrigger(ShopSale row)
    {
        var used = UserProfile.GetSaleData(row.id)?.usedTriggers ?? [];
        return Array.Find(row.triggerGroups, group => !used.Contains(group.id) && Array.TrueForAll(group.triggers, trigger => trigger.Check()))?.id;
    }

    void AwaitNextEnd()
    {
        nextEnd?.Stop();
        long[] ends = [.. ActiveSales.Select(sale => sale.EndTime).Where(end => end > Utils.GetCurrentTime())];
        if (ends.Length > 0) nextEnd = runner?.StartRoutine(CheckAt(ends.Min()));
    }

    IEnumerator<Wait> CheckAt(long time)
    {
        yield return Wait.ForMoment(time);
        CheckSales();
    }
}
