/*
 * Lets the parts of a reward fly to their counters and credits each amount as it lands. Setup
 * registers the callback and starts a FlyIn coroutine, which waits for the curtain, splits the
 * record into packs and starts them one after another. Each pack is credited whole by Credit or
 * split by CreateParts, whose parts report back through OnPartLanded. All flights share two
 * counters, the callback list and the input lock, and CheckEnd calls End once both counters are
 * zero.
 */
namespace Brinewake.Lobby.Rewards.Flight;

/// <summary>
/// Lets amounts fly as icons from the centre of the screen to their counters. Each icon's share is added to the profile only when it arrives. Several
/// animations can run at the same time; their callbacks run when all have ended.
/// </summary>
public sealed partial class RewardResourcesUI : Component, ISceneService
{
    readonly List<Action> endCallbacks = [];
    /// <summary>
    /// Remembers how each group was before the lock. A filled list also means that a click may
    /// hurry the flight.
    /// </summary>
    readonly List<(Group Group, bool Interactable)> blocked = [];
    IAudioService? audioPlayer;
    TopDataPanel topDataPanel = null!;
    DialogController dialogController = null!;
    LoadingCurtain? loadingCurtain;
    /// <summary>
    /// totalParts counts the icons in the air over all flights; unfinished counts the FlyIn runs
    /// that are still handing out packs.
    /// </summary>
    int totalParts, unfinished;

    public required Template<PartRewardResourceUI> partTemplate;
    public required Group overlayCG;
    public PartRewardAnimationSettings animationSettings = new();
    public TargetAnimationSettings targetAnimationSettings = new();

    public bool InProgress { get; private set; }

    void Construct(IAudioService? audioPlayer, TopDataPanel topDataPanel, DialogController dialogController, LoadingCurtain? loadingCurtain)
    {
        (this.audioPlayer, this.topDataPanel, this.dialogController, this.loadingCurtain) =
            (audioPlayer, topDataPanel, dialogController, loadingCurtain);
        targetAnimationSettings.audioPlayer = audioPlayer;
    }

    public void Setup(Reward reward, bool withPartsAnimation, Action? endCallback) =>
        Setup(new RecourcesReward(reward) { shortEventPoints = reward.shortEventPoints }, withPartsAnimation, endCallback);

    public void Setup(RecourcesReward record, bool withPartsAnimation, Action? endCallback)
    {
        // Set before the coroutine's first wait, so a caller sees the flight as running as soon as
        // Setup returns.
        InProgress = true;
        if (endCallback != null) endCallbacks.Add(endCallback);
        unfinished++;
        // The flight reads the record at least a frame later, hence the Copy instead of the
        // caller's object.
        Run(FlyIn(record.Copy(), withPartsAnimation));
    }

    IEnumerator<Wait> FlyIn(RecourcesReward record, bool withParts)
    {
        yield return Wait.Frame;
        // After a battle, the curtain would still hide the first icons.
        yield return Wait.Until(() => loadingCurtain is not { IsVisible: true });
        var packs = PacksOf(record);
        foreach (var pack in packs) pack.resourceContainer?.ActivateTemporarily();
        if (MustBlock(packs, record.experience)) Block();
        foreach (var pack in packs)
        {
            // isEnd can be false here because this run still counts in unfinished; the check after
            // the loop ends the flight.
            if (animationSettings.IsHurried) Credit(pack, pack.amount, isEnd: false);
            else if (withParts) CreateParts(pack);
            else Credit(pack, pack.amount, isEnd: true);
            var next = World.Time + pack.fullAnimationTime;
            // The pause is tested again and again, so a click cuts it short and the remaining
            // packs are credited at once.
            if (!animationSettings.IsHurried) yield return Wait.Until(() => animationSettings.IsHurried || World.Time >= next);
        }
        // Icons may still be in the air now. In that case the last one to land brings the flight
        // to its end.
        unfinished--;
        CheckEnd();
    }

    /// <summary>
    /// A player who can do nothing else meanwhile ends the flight with a click. It ends at once, so that the button below receives the click.
    /// </summary>
    protected override void OnFrame(float seconds) => animationSettings.IsHurried |= blocked.Count > 0 && World.Ui.PressedThisFrame;

    void CreateParts(PackResourceSettings pack)
    {
        // Both amount and PartsInPack must be at least 1, since the division below fails for a
        // count of zero.
        var count = Math.Min(pack.amount, animationSettings.PartsInPack);
        totalParts += count;
        pack.totalParts = count;
        // The last part carries the remainder, so that the parts add up to the amount: 23 in 5
        // parts gives four times 4 and then 7.
        var (each, delay) = (pack.amount / count, 0f);
        for (var i = 0; i < count; i++)
        {
            var part = partTemplate.Copy(Object);
            part.Initialize(pack, animationSettings, i < count - 1 ? each : pack.amount - each * (count - 1), delay, OnPartLanded);
            delay += part.movingDelay * animationSettings.PercentsBetweenMoveParts / 100;
            // Only the first parts lengthen the pause before the next pack. With 10 parts and 50
            // percent, parts 0 to 4 add their delay.
            if (i < count * animationSettings.PercentsBetweenCreatePacks / 100f) pack.fullAnimationTime += part.movingDelay;
        }
        pack.fullAnimationTime += animationSettings.EnableTime;
        audioPlayer?.Play(World.Random.Effects.Range(0, 2) == 0 ? "cardLegendary" : "cardRare");
    }

    void OnPartLanded(PackResourceSettings pack, int amount)
    {
        // Both counters must drop before Credit, which tests them for zero.
        totalParts--;
        pack.totalParts--;
        Credit(pack, amount, isEnd: false);
    }

    void Credit(PackResourceSettings pack, int amount, bool isEnd)
    {
        pack.addResourceCallback(amount);
        if (pack.totalParts == 0 && pack.resourceContainer.Exists()) pack.resourceContainer!.EndActivateTemporarily();
        if (isEnd && totalParts == 0) End();
        else CheckEnd();
    }

    void CheckEnd()
    {
        if (totalParts == 0 && unfinished == 0) End();
    }

    void End()
    {
        // The counters are up to date already; this lets shops check again what the player can afford.
        GlobalEventManager.SendEvent(GlobalEvents.CashChanged);
        LobbyEventManager.SendEvent(LobbyEvents.ExperienceAnimationEnd);
        if (LobbyUI.DoesInstanceExist()) LobbyUI.Instance.CheckLevelUp();
        // The list is copied and cleared first, because a callback may call Setup again and add to
        // it.
        var ended = endCallbacks.ToArray();
        endCallbacks.Clear();
        foreach (var end in ended) end();
        Unblock();
        // Stays true if a callback has just started another flight or one is still handing out
        // packs.
        InProgress = unfinished > 0;
        animationSettings.IsHurried = false;
    }

    // ---- blocking input while a reward may unlock something

    bool MustBlock(PackResourceSettings[] packs, int experience) =>
        LobbyUI.DoesInstanceExist() && (LevelsUp(experience)
            || TutorialController.DoesInstanceExist() && TutorialController.Instance.IsTutorialInProgress
            || Array.Exists(packs, pack => pack.resourceType is RewardItemType.DailyTaskPoints or RewardItemType.BattlePassPoints));

    /// <summary>
    /// The needed value is compared with the total, not with the gain: 80 owned and 20 gained reach
    /// 100. At -1 there is no next level, so nothing can be reached.
    /// </summary>
    static bool LevelsUp(int experience) =>
        experience > 0 && UserProfile.GetExperienceToNextLevel() is var needed && needed != -1
        && UserProfile.Instance.experience + experience >= needed;

    void Block()
    {
        // A second flight must not store the locked state as the earlier one, or Unblock would
        // leave the groups locked.
        if (blocked.Count > 0) return;
        foreach (var group in new[] { LobbyUI.Instance.CanvasGroup, overlayCG })
        {
            blocked.Add((group, group.Interactable));
            group.Interactable = false;
        }
    }

    void Unblock()
    {
        foreach (var (group, interactable) in blocked) group.Interactable = interactable;
        blocked.Clear();
    }
}
