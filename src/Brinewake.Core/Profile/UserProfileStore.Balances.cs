/*
 * Changes the player's counted balances and announces the changes through global events. BalanceOf
 * pairs each counted kind with its current amount and its Modify method, so that Modify, Held and
 * HasEnoughResource can work from a RewardItemType alone. Spending goes through Charge, which
 * checks the balance, applies the negative amount and reports what is left; TryCharge answers a
 * shortage with false instead of an exception. Experience takes a longer path, because
 * AddExperience may also raise the level. Balances are read from and written to Instance, so a
 * profile must be installed first.
 */
namespace Brinewake.Core.Profile;

/// <summary>Currencies, points and experience.</summary>
public sealed partial class UserProfileStore
{
    /// <summary>
    /// Texts of the exception that Charge throws: the first for soft and hard cash, the second for
    /// the other kinds it can charge.
    /// </summary>
    const string NotEnoughCash = "Попытка снять больше денег чем есть в наличии",
        NotEnoughFragments = "Попытка потратить фрагментов больше, чем есть в наличи";

    /// <summary>
    /// With withSendEvent false the balance changes silently, so a caller who passes false has to
    /// announce the change itself if anything is to react.
    /// </summary>
    static void Tell(bool withSendEvent, GlobalEvents changed)
    {
        if (withSendEvent) GlobalEventManager.SendEvent(changed);
    }

    /// <summary>The player's balance for each kind of <see cref="Amounts"/>, with the method that changes it.</summary>
    (int Held, Action<int, bool> Modify) BalanceOf(RewardItemType kind) => kind switch
    {
        RewardItemType.Soft => (Instance.softCash, ModifySoftCash),
        RewardItemType.Hard => (Instance.hardCash, ModifyHardCash),
        RewardItemType.Experience => (Instance.experience, ModifyExperience),
        RewardItemType.SkirmishRating => (Instance.skirmishRating, ModifySkirmishRating),
        RewardItemType.ArmadaRating => (Instance.armada.rating, ModifyArmadaRating),
        RewardItemType.CaptainMedals => (Instance.captainMedals, ModifyCaptainMedals),
        RewardItemType.BattlePassPoints => (Instance.battlePass?.points ?? 0, ModifyBattlePassPoints),
        RewardItemType.DailyTaskPoints => (Instance.dailyTaskPoints, ModifyDailyTaskPoints),
        _ => throw new ArgumentException($"{kind} is not counted"),
    };

    /// <summary>
    /// A negative amount takes away. No balance is compared here; Charge does that before it calls
    /// this. Kinds that BalanceOf does not count, such as Fragment, throw an ArgumentException.
    /// </summary>
    public void Modify(RewardItemType kind, int amount, bool withSendEvent) => BalanceOf(kind).Modify(amount, withSendEvent);

    public void ModifySoftCash(int amount, bool withSendEvent)
    {
        Instance.softCash += amount;
        Tell(withSendEvent, GlobalEvents.CashChanged);
    }

    public void ModifyHardCash(int amount, bool withSendEvent)
    {
        Instance.hardCash += amount;
        Tell(withSendEvent, GlobalEvents.CashChanged);
    }

    /// <summary>
    /// Without a battle pass the points are dropped with a warning and no event is sent, which
    /// agrees with BalanceOf reporting 0 points in that case.
    /// </summary>
    public void ModifyBattlePassPoints(int amount, bool withSendEvent)
    {
        if (Instance.battlePass is not { } pass)
        {
            World.Current.Log.Warn($"{amount} battle pass points without a battle pass");
            return;
        }
        pass.AddPoints(amount);
        Tell(withSendEvent, GlobalEvents.BattlePassPointsEarned);
    }

    public void ModifyDailyTaskPoints(int amount, bool withSendEvent)
    {
        Instance.dailyTaskPoints += amount;
        Tell(withSendEvent, GlobalEvents.DailyTaskPointsEarned);
    }

    /// <summary>
    /// Sends two events, so that listeners to CashChanged also hear of medals.
    /// </summary>
    public void ModifyCaptainMedals(int amount, bool withSendEvent)
    {
        Instance.captainMedals += amount;
        Tell(withSendEvent, GlobalEvents.CaptainMedalsChanged);
        Tell(withSendEvent, GlobalEvents.CashChanged);
    }

    /// <summary>
    /// The rating stops at zero: 10 with an amount of -25 becomes 0, not -15. SendEarned applies
    /// the same floor to the balance it reports, so the two must change together.
    /// </summary>
    public void ModifySkirmishRating(int amount, bool withSendEvent)
    {
        Instance.skirmishRating = Math.Max(0, Instance.skirmishRating + amount);
        Tell(withSendEvent, GlobalEvents.SkirmishRatingChanged);
    }

    public void ModifyArmadaRating(int amount, bool withSendEvent)
    {
        Instance.armada.ModifyRating(amount);
        Tell(withSendEvent, GlobalEvents.ArmadaRatingChanged);
    }

    /// <summary>
    /// The event follows AddExperience, so listeners already see the new level and the experience
    /// left over. It is sent even at the last level, where nothing was added.
    /// </summary>
    public void ModifyExperience(int amount, bool withSendEvent)
    {
        AddExperience(amount);
        Tell(withSendEvent, GlobalEvents.ExperienceChanged);
    }

    /// <summary>
    /// An existing record simply receives the points. Without one, a record is created, unless the
    /// schedule knows the event and says it is not in progress; then the points are dropped and no
    /// event is sent.
    /// </summary>
    public void AddShortEventsPoints(string eventId, int points, bool withSendEvent)
    {
        var record = GetShortEventData(eventId);
        // The event may have ended while the points were still flying to their counter; the service has dropped it by then.
        if (record == null && ShortEventsScheduleTemplateList.TryGetValue(eventId, out var scheduled)
            && !scheduled.IsInProgress(Utils.GetCurrentDate()))
            return;
        if (record == null) Instance.activeEventsData.Add(record = new ShortEventPlayerData(eventId));
        record.points += points;
        Tell(withSendEvent, GlobalEvents.ShortEventPointsChanged);
    }

    /// <summary>
    /// Sends one event after all the fragments are in, so listeners never see a half-added set.
    /// </summary>
    public void AddItemFragments(IReadOnlyDictionary<string, int> fragments)
    {
        foreach (var (id, count) in fragments) Instance.itemFragments.Add(id, count);
        GlobalEventManager.SendEvent(GlobalEvents.FragmentsChanged);
    }

    /// <summary>-1 at the last level.</summary>
    public int GetExperienceToNextLevel() =>
        Instance.level < LevelTemplateList.Instance.GetMaxLevel() ? LevelTemplateList.Get("level" + Instance.level)!.xpToNextLevel : -1;

    /// <summary>
    /// Experience counts from the start of the current level, so each level gained subtracts its
    /// threshold. With 80 held, thresholds of 100 and then 150, and an amount of 200: 280 - 100 =
    /// 180, then 180 - 150 = 30, which is two levels gained and 30 left. The result carries the
    /// pair of experience and threshold from before and after.
    /// </summary>
    public AddExperienceInfo AddExperience(int amount)
    {
        var threshold = GetExperienceToNextLevel();
        // Returns before numberOfLevelsReceived is touched, so an earlier count survives. The last
        // argument is true only when a nonzero amount met the last level.
        if (amount == 0 || threshold == -1) return new(default, default, false, amount != 0);
        var before = (Instance.experience, threshold);
        Instance.experience += amount;
        // The field itself is the loop counter, so it starts from zero with each call that gets
        // here. At the last level the threshold becomes -1 and the loop stops; experience beyond
        // it stays in the balance.
        for (numberOfLevelsReceived = 0; threshold != -1 && Instance.experience >= threshold; numberOfLevelsReceived++)
        {
            Instance.experience -= threshold;
            Instance.level++;
            isPlayerLevelUp = true;
            threshold = GetExperienceToNextLevel();
        }
        // Runs once however many levels were gained, after the loop, so available functions are
        // worked out from the final level.
        if (numberOfLevelsReceived > 0) OnLevelUp();
        return new(before, (Instance.experience, threshold), numberOfLevelsReceived > 0, threshold == -1);
    }

    public void OnLevelUp()
    {
        Instance.TryUpdateAvailableFunctions(true);
        SendLevelUpAnalytics();
    }

    /// <summary>
    /// Covers only what can be spent; ratings, experience and battle pass points throw, although
    /// BalanceOf counts them. templateId matters for fragments alone.
    /// </summary>
    public bool HasEnoughResource(RewardItemType type, int value, string templateId = "") => type switch
    {
        RewardItemType.Fragment => Instance.itemFragments.Enough(templateId, value),
        RewardItemType.Soft or RewardItemType.Hard or RewardItemType.CaptainMedals or RewardItemType.DailyTaskPoints => BalanceOf(type).Held >= value,
        _ => throw new ArgumentException($"Неподдерживаемый тип реурса {type}"),
    };

    int Held(RewardItemType type, string templateId) =>
        type == RewardItemType.Fragment ? Instance.itemFragments.GetCount(templateId) : BalanceOf(type).Held;

    /// <summary>
    /// The balance is read again after the spending, so the report carries the remainder: 100 held
    /// and 30 charged reports 70. A zero amount passes the check and is not reported.
    /// </summary>
    public void Charge(RewardItemType type, int amount, string target, string targetId = "")
    {
        if (!HasEnoughResource(type, amount, targetId))
            throw new InvalidOperationException(type is RewardItemType.Soft or RewardItemType.Hard ? NotEnoughCash : NotEnoughFragments);
        if (type == RewardItemType.Fragment) Instance.itemFragments.Spend(targetId, amount);
        else Modify(type, -amount, true);
        if (amount > 0) SendResourceSpendEvent(type, target, amount, Held(type, targetId), targetId);
    }

    /// <summary>
    /// Charges nothing and returns false if the player cannot pay. Purchases are charged before they are requested, so that the same money never pays
    /// for two.
    /// </summary>
    public bool TryCharge(RewardItemType type, int amount, string target, string targetId = "")
    {
        // Only a shortage gives false; an unsupported kind still throws from HasEnoughResource.
        if (!HasEnoughResource(type, amount, targetId)) return false;
        Charge(type, amount, target, targetId);
        return true;
    }

    public void ChargeSoftCash(int amount, string target, string targetId = "") => Charge(RewardItemType.Soft, amount, target, targetId);
    public void ChargeHardCash(int amount, string target, string targetId = "") => Charge(RewardItemType.Hard, amount, target, targetId);
    /// <summary>
    /// Takes the template id before the target, unlike its neighbours. Both are strings, so the
    /// compiler does not notice a swap.
    /// </summary>
    public void ChargeFragments(int amount, string templateId, string target) => Charge(RewardItemType.Fragment, amount, target, templateId);
    public void ChargeCaptainMedals(int amount, string target, string templateId) => Charge(RewardItemType.CaptainMedals, amount, target, templateId);
}
