/*
 * Follows the display's focus: losing it schedules reminders, regaining it cancels them.
 * CollectNotifications gathers templates from the offers, the shop, the idle income and the event
 * schedule, each with a delay counted from now. OnFocusChanged turns them into device
 * notifications. The sources read the profile and the template lists at that moment, so later
 * changes are only picked up at the next loss of focus.
 */
using Brinewake.Core.Shop.Triggers;

namespace Brinewake.Core.Services.Notifications;

/// <summary>Reminds the player of the game while he is away. All notifications are scheduled when he leaves and cancelled when he returns.</summary>
public sealed class PushNotificationService : IDisposable
{
    const string channelId = "brinewake", Name = "push_name_", Text = "push_text_";
    const int UsualImportance = 3, UsualIncome = 5000;

    readonly INotifications device;
    readonly Display display;
    bool lastFocusState = true;

    public PushNotificationService(INotifications device)
    {
        (this.device, display) = (device, World.Current.Display);
        // Reminders still scheduled from an earlier session would otherwise appear while the
        // player is in the game.
        device.CancelAll();
        device.RegisterChannel(new(channelId, "Brinewake", "News from your harbour", UsualImportance));
        display.FocusChanged += OnFocusChanged;
    }

    public void Dispose() => display.FocusChanged -= OnFocusChanged;

    void OnFocusChanged(bool hasFocus)
    {
        // A repeated event with the same state is ignored; a second loss of focus in a row would
        // schedule each reminder twice.
        if (hasFocus == lastFocusState) return;
        lastFocusState = hasFocus;
        if (hasFocus) device.CancelAll();
        else foreach (var notification in CollectNotifications()) device.Send(notification.ToNotification(), channelId);
    }

    public static List<PushNotificationTemplate> CollectNotifications()
    {
        // The sources below read the profile, so without one there is nothing to collect.
        if (UserProfile.Instance == null) return [];
        var income = IdleIncome();
        return [.. Offers(), .. FreeChests(), .. FreeProducts(), .. Returns(income), .. FullIncome(income), .. ReturnOffers(), .. NextEvent()];
    }

    static PushNotificationTemplate New(string key, double seconds, int gold = 0, string percent = "") =>
        new(Name + key, Text + key, TimeSpan.FromSeconds(seconds), gold, percent);

    /// <summary>The idle income at the player's level.</summary>
    static int IdleIncome()
    {
        // Stays at 5000 if no soft currency row has the tag; with several such rows the last one
        // wins.
        var income = UsualIncome;
        foreach (var row in RewardTemplateList.HasRewardsWithTag("afk_reward")
            ? RewardTemplateList.GetByTag("afk_reward").Where(row => row.type == RewardItemType.Soft) : [])
        {
            var amount = new DataParameter(row.count);
            // Integer division counts the completed steps: at level 11 with a step of 5, (11 - 1)
            // / 5 gives 2 level-ups. The check above keeps a step of 0 from dividing.
            if (row.levelBonusStep > 0) amount.LevelUp(new(row.levelBonus), (UserProfile.Instance.level - 1) / row.levelBonusStep);
            income = amount.roundedValue;
        }
        return income;
    }

    static IEnumerable<PushNotificationTemplate> Offers()
    {
        var now = Utils.GetCurrentTime();
        foreach (var offer in OffersExtraList.Iterator)
            if (UserProfile.GetOfferEndShowTimer(offer.id) is { } timer && timer.timerEnds >= now)
                foreach (var push in OfferEnds(timer.timerEnds - now, timer.isLastChance ? offer.pushLastChanceTimeLeft : offer.pushTimeLeft))
                    yield return push;
    }

    /// <param name="timeForPush">Minutes before the end.</param>
    public static IEnumerable<PushNotificationTemplate> OfferEnds(long timeRemains, int[] timeForPush)
    {
        var minutes = timeRemains / Utils.SECONDS_IN_MINUTE;
        // Times that are not before the remaining minutes are dropped. With 600 seconds left and
        // times of 15 and 3, 15 is skipped and 3 gives a push after 10 - 3 = 7 minutes, or 420
        // seconds.
        return timeForPush.Where(left => left < minutes).Select(left => New("limited_offer", (minutes - left) * Utils.SECONDS_IN_MINUTE));
    }

    /// <summary>
    /// The wait is the time of the last chest plus its restock time minus now: taken at 1000 with a
    /// restock of 3600, at 4000 there are 600 seconds left. Chests that are ready already, and ids
    /// no longer in the shop, get no push.
    /// </summary>
    static IEnumerable<PushNotificationTemplate> FreeChests() =>
        from taken in UserProfile.Instance.freeProductsLastGet
        let product = ShopContentList.TryGetValue(taken.Key, out var found) ? found : null
        where product is { priceType: PurchasePriceType.Time }
        let left = taken.Value + product.RestockTime - Utils.GetCurrentTime()
        where left >= 1
        select New("free_lootbox", left);

    static IEnumerable<PushNotificationTemplate> FreeProducts()
    {
        var now = Utils.GetCurrentDate();
        // Due at the next midnight of the game's clock: at 22:00 the delay is 7200 seconds.
        return ShopContentList.Iterator.Where(product => product is { Currency: not null, price: <= 0 } && product.CanBeSoldTomorrow())
            .Select(_ => New("free_offer", (now.Date.AddDays(1) - now).TotalSeconds));
    }

    /// <summary>One for each text that exists.</summary>
    static IEnumerable<PushNotificationTemplate> Returns(int income)
    {
        // The texts must be numbered from 1 without gaps, since the first missing title ends the
        // loop. Text 2 comes after twice the interval.
        for (var i = 1; Localization.Instance.HasKey($"{Name}return_to_game{i}"); i++)
            yield return New($"return_to_game{i}", (double)i * GameParameters.returnPushIntervalDays * Utils.SECONDS_IN_DAY, income);
    }

    static IEnumerable<PushNotificationTemplate> FullIncome(int income) =>
        UserProfile.IsPredefinedEnemiesCompleted() ? [New("afk_full", GameParameters.afkRewardTimeLimit, income)] : [];

    /// <summary>
    /// A rule gives one push for each of its DaysPass triggers, counted from the moment of leaving.
    /// An offer missing from the list leaves the percentage empty.
    /// </summary>
    static IEnumerable<PushNotificationTemplate> ReturnOffers() =>
        from rule in OffersShowRulesTemplateList.Iterator
        where !UserProfile.WasOfferBought(rule.offerId)
        from days in rule.triggers.OfType<DaysPass>()
        select New("return_offer", (double)days.DaysPassValue * Utils.SECONDS_IN_DAY,
            percent: OffersExtraList.TryGetValue(rule.offerId, out var offer) ? offer.benefitValue : "");

    /// <summary>
    /// The message key comes from the event itself, so New, which uses one key for title and text,
    /// does not fit here.
    /// </summary>
    static IEnumerable<PushNotificationTemplate> NextEvent() =>
        ShortEventsScheduleTemplateList.GetNearestEvent() is { Event.PushMessageLocalizationKey: { Length: > 0 } key } next
            ? [new(Name + "new_event_started", Text + key, TimeSpan.FromSeconds(next.SecondsBeforeStart(Utils.GetCurrentDate())))] : [];
}
