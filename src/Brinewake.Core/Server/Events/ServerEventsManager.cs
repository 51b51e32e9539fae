/*
 * Turns calls from the game's rules into event objects and delivers them. Each public Send method
 * fills in one kind of event and passes it to the private Send, which attaches the current
 * document, lets MissionsManager handle the event and then calls the observers.
 * SetupPlayerContainer has to come first if the tasks are to find a document in the event.
 * Document and observers are held per world.
 */
namespace Brinewake.Core.Server.Events;

/// <summary>Reports events to the player's tasks, synchronously.</summary>
public static class ServerEventsManager
{
    /// <summary>
    /// Keeps games that run in one process apart: an observer added in one world hears nothing from
    /// another.
    /// </summary>
    static readonly PerWorld<Current> current = new();

    public static SimulatorProfileContainer? ProfileContainer => current.Value.Document;

    /// <summary>For observers; called after the tasks.</summary>
    public static event Action<ServerEvent>? onEvent { add => current.Value.OnEvent += value; remove => current.Value.OnEvent -= value; }

    public static void SetupPlayerContainer(SimulatorProfileContainer data) => current.Value.Document = data;

    /// <summary>
    /// Returns only after the tasks and observers have finished. If a task sends another event
    /// meanwhile, that one is delivered completely before the observers hear of the first.
    /// </summary>
    static void Send(ServerEvent happened)
    {
        happened.playerData = ProfileContainer;
        MissionsManager.HandleEvent(happened);
        current.Value.OnEvent?.Invoke(happened);
    }

    /// <summary>
    /// Takes the last log of each side, so after a battle with two enemy logs the second is
    /// reported; a side without logs gives null. The campaign id and the armada result are passed
    /// on only for their own battle type, even if the statistics hold them for another.
    /// </summary>
    public static void SendBattleEvent(bool isVictory, BattleStatisticsData stats, ServerBattleType battleType) => Send(new BattleEvent
    {
        isWin = isVictory,
        battleType = battleType,
        endType = Utils.ParseEnum<EndGameType>(stats.gameEndType),
        isBoardingStarted = stats.isBoardingStarted,
        playerLog = stats.shipLogs.FindLast(log => !log.isEnemy),
        enemyLog = stats.shipLogs.FindLast(log => log.isEnemy),
        campaignTemplateId = battleType == ServerBattleType.Campaign ? stats.campaignTemplateId : null,
        armadaSequenceResult = battleType == ServerBattleType.Armada && stats.armadaSequenceResult,
    });

    public static void SendSkirmishEvent(SkirmishEvent.ActionType action) => Send(new SkirmishEvent { action = action });
    public static void SendCommonEvent(CommonEvent.ActionType action) => Send(new CommonEvent { action = action });

    /// <summary>
    /// For changes without source tags; the event then carries an empty array, not null.
    /// </summary>
    public static void SendCurrencyEvent(CurrencyEvent.ActionType action, int soft, int hard, ServerEquipmentData? item = null,
        ServerShipData? ship = null) =>
        SendCurrencyEvent(action, [], soft, hard, item, ship);
    /// <summary>
    /// The string in second place selects this overload, which reports a shop product instead of an
    /// item or ship.
    /// </summary>
    public static void SendCurrencyEvent(CurrencyEvent.ActionType action, string productTemplateId, int soft, int hard) =>
        SendCurrencyEvent(action, [], soft, hard, productTemplateId: productTemplateId);
    public static void SendCurrencyEvent(
        CurrencyEvent.ActionType action, RewardSourceTag[] rewardSourceTags, int soft, int hard,
        ServerEquipmentData? item = null, ServerShipData? ship = null, string? productTemplateId = null) => Send(new CurrencyEvent
        {
            action = action,
            rewardSourceTags = rewardSourceTags,
            softCount = soft,
            hardCount = hard,
            item = item,
            ship = ship,
            productTemplateId = productTemplateId,
        });

    /// <summary>
    /// The three overloads differ in which member they set; the other two stay null, so a receiver
    /// can tell what the event concerns.
    /// </summary>
    public static void SendItemsEvent(ItemsEvent.ActionType action, ServerEquipmentData item) =>
        Send(new ItemsEvent { action = action, equip = item });
    public static void SendItemsEvent(ItemsEvent.ActionType action, ServerShipData ship) => Send(new ItemsEvent { action = action, ship = ship });
    public static void SendItemsEvent(ItemsEvent.ActionType action, AbstractTemplate template) =>
        Send(new ItemsEvent { action = action, template = template });

    public static void SendGetExperienceEvent(int experience, RewardSourceTag[] tags) =>
        Send(new GetExperienceEvent { Experience = experience, RewardSourceTags = tags });
    /// <summary>
    /// Expects the difference: a rating that falls from 120 to 105 is sent as -15.
    /// </summary>
    public static void SendChangeRatingEvent(int ratingDelta) => Send(new RatingChangedEvent { Rating = ratingDelta });
    public static void SendBoosterEvent(bool isServerBooster, int boosterType, string boosterId) =>
        Send(new BoosterEvent { IsServerBooster = isServerBooster, BoosterType = boosterType, BoosterId = boosterId });
    public static void SendUseAmuletEvent(string amuletId) => Send(new AmuletEvent { AmuletId = amuletId });
    public static void SendBattlePassEvent(int earnedPoints) => Send(new BattlePassEvent { Count = earnedPoints });

    /// <summary>
    /// Document and observers share one object, so that both change with the world.
    /// </summary>
    sealed class Current
    {
        public SimulatorProfileContainer? Document;
        public Action<ServerEvent>? OnEvent;
    }
}
