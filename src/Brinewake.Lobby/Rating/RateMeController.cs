/*
 * Decides when the question may appear and keeps an answer safe until the server has confirmed it.
 * HasInfoToShow demands an idle home screen, an expired cooldown, no tutorial and a template whose
 * triggers hold. ShowInfo first deals with a stored answer and opens the dialog only if none needs
 * sending. RateMeDialog shares the stored answer through the static methods: InitRateInfo before
 * its request, then NoteAnswer or DeleteRateInfo.
 */
using Newtonsoft.Json;

namespace Brinewake.Lobby.Rating;

/// <summary>Asks the player from time to time to rate the game. An answer that did not reach the server is sent again.</summary>
public sealed partial class RateMeController : SceneInformationProvider, ISceneService
{
    /// <summary>
    /// These names are also the keys of the stored JSON, so renaming them makes answers already
    /// stored unreadable.
    /// </summary>
    sealed record RateInfo(int rate, string templateId);

    const string Pending = "rate_info";

    WaitingScreen? waitingScreen;

    public override InformationType InfoType => InformationType.RateMe;
    public override IReadOnlyList<GlobalEvents> WakingEvents =>
        [.. base.WakingEvents, GlobalEvents.OnTutorialHintShown, GlobalEvents.OnTutorialStepTrigger, GlobalEvents.OfferPurchaseComplete,
            GlobalEvents.ShopPurchaseComplete];

    static bool IsCooldown => UserProfile.GetRateMeCooldown() > Utils.GetCurrentTime();
    /// <summary>
    /// The first row whose triggers hold; null means there is no reason to ask.
    /// </summary>
    static RateMeTemplate? Due => RateMeTemplateList.FirstFiltered(row => row.CheckTriggers(DialogType.rate_me));

    void Construct(WaitingScreen? waitingScreen) => this.waitingScreen = waitingScreen;

    protected override void OnCreated()
    {
        // A purchase during the cooldown is not remembered, but it does not erase an earlier one
        // either.
        this.Listen(GlobalEvents.OfferPurchaseComplete, () => PlayerBoughtOffer |= !IsCooldown);
        this.Listen(GlobalEvents.ShopPurchaseComplete, () => PlayerBoughtShopProduct |= !IsCooldown);
        // Checked at once, since a moment later the shop would open again.
        this.Listen(GlobalEvents.DialogClosed, () => { if (IsBetweenPurchases) informationController?.ForceProviderCheck(this); });
        base.OnCreated();
    }

    // ---- when to ask

    public override bool HasInfoToShow() => UserProfile.Instance != null && !IsCooldown && IsIdle
        && !(TutorialController.DoesInstanceExist() && TutorialController.Instance is { IsTutorialInProgress: true } or { currentSequence: not null })
        && UserProfile.IsTutorialBattlesPassed() && Due != null;

    /// <summary>
    /// A missing lobby or waiting screen does not stand in the way, a missing dialog controller
    /// does. Dialogs waiting in the stack forbid the question unless it is the shop returning after
    /// a purchase.
    /// </summary>
    bool IsIdle => (!LobbyUI.DoesInstanceExist() || LobbyUI.Instance is { CurrentScreen: LobbyScreen.Home, ScreenChanging: false })
        && waitingScreen?.IsActive != true
        && dialogController is { CurrentDialogName: Dialog.None, IsQuestionOpen: false }
        && (!dialogController.IsAnyDialogsInStack || IsBetweenPurchases);

    /// <summary>Whether the shop is about to open again after a purchase. It does so after the question.</summary>
    bool IsBetweenPurchases => PlayerBoughtShopProduct && dialogController.DialogStackHead.dialogName == Dialog.Shop;

    public override void ShowInfo()
    {
        if (ReadPending() is { } info)
        {
            // If the profile already holds this rating for this template, the answer did arrive;
            // the entry is then deleted and a new question may follow.
            if (UserProfile.Instance.rate != info.rate || UserProfile.Instance.lastRateTemplateId != info.templateId)
            {
                // Both outcomes remove the stored answer, success through Thank and failure
                // directly. The return below keeps a new question from opening on top of the
                // request.
                ServerConnection.RateApplication(info.templateId, info.rate, reward => Thank(info, reward), DeleteRateInfo);
                return;
            }
            DeleteRateInfo();
        }
        dialogController.OpenDialog(new(Dialog.RateMe, Due));
        // Cleared only when the question is really shown, so sending an old answer again does not
        // use up the purchases.
        PlayerBoughtShopProduct = PlayerBoughtOffer = false;
    }

    void Thank(RateInfo info, Reward? reward)
    {
        // The profile is updated even if this object is gone; only the reward window needs it.
        NoteAnswer(info.templateId, info.rate);
        if (this.Exists() && reward != null) dialogController.OpenReward(reward);
    }

    // ---- the answer until the server confirms it

    static RateInfo? ReadPending() =>
        World.Current.Preferences.Has(Pending) ? JsonConvert.DeserializeObject<RateInfo>(World.Current.Preferences.Text(Pending)) : null;

    public static void InitRateInfo(string templateId, int rate)
    {
        World.Current.Preferences.Set(Pending, JsonConvert.SerializeObject(new RateInfo(rate, templateId)));
        // Saved at once, so that the answer survives if the game ends before the server replies.
        World.Current.Preferences.Save();
    }

    public static void DeleteRateInfo() => World.Current.Preferences.Delete(Pending);

    /// <summary>Called when the server has confirmed the answer.</summary>
    public static void NoteAnswer(string templateId, int rate)
    {
        DeleteRateInfo();
        (UserProfile.Instance.rate, UserProfile.Instance.lastRateTemplateId) = (rate, templateId);
    }
}
