namespace Brinewake.Lobby.Shop;

/// <summary>
/// Begins and ends the sales, and knows those that run. Each beginning and end is noted by the player's profile and by the rules service.
/// </summary>
public sealed class SalesController : IDisposable
{
    /// <summary>Opens the note that a sale has been announced; the id of its announcement follows.</summary>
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

    static GlobalEvents[] Occasions => [GlobalEvents.DialogClosed, GlobalEvents.DialogOpened, GlobalEvents.ShopPurchaseComplete];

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

    /// <summary>Sales that are no longer in the table are forgotten.</summary>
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

    /// <summary>Ends what is over, and makes again what ran when the player was here last.</summary>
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

    /// <summary>Of the sales with one tag only the first runs.</summary>
    List<(ISale Sale, string Trigger)> CollectNewSales()
    {
        var starts = new List<(ISale Sale, string Trigger)>();
        foreach (var row in ShopSalesList.Iterator)
        {
            if (row.singleUse && UserProfile.IsSaleUsed(row.id) || UserProfile.IsSaleActive(row.id) || FindTrigger(row) is not { } trigger) continue;
            var sale = row.Create(trigger);
            // In the last second of its days it would end at once, and be announced once more.
            if (sale.IsEnded()
                || row.tag.Length > 0 && ActiveSales.Concat(starts.Select(start => start.Sale)).Any(other => other.Template.tag == row.tag))
                continue;
            starts.Add((sale, trigger));
        }
        return starts;
    }

    /// <summary>The first group of conditions that holds and has not yet started the sale.</summary>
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

    /// <summary>By the server's clock: the device may sleep for days.</summary>
    IEnumerator<Wait> CheckAt(long time)
    {
        yield return Wait.Until(() => Utils.GetTimeLeft(time) == 0);
        CheckSales();
    }
}
