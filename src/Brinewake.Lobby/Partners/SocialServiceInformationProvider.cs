/*
 * Offers the JoinSocial dialog through the home screen's information queue. HasInfoToShow looks
 * for a page with something left and for a RateMeTemplate row whose social triggers are met;
 * ShowInfo then passes that row to the dialog.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>Invites the player to the game's social pages while a reward for a visit is left.</summary>
public sealed class SocialServiceInformationProvider(InformationController informationController) : HomeInformationProvider(informationController)
{
    public override InformationType InfoType => InformationType.SocialServices;
    public override bool BlockController => false;
    public override IReadOnlyList<GlobalEvents> WakingEvents =>
        [.. base.WakingEvents, GlobalEvents.OnTutorialHintShown, GlobalEvents.OnTutorialStepTrigger, GlobalEvents.OfferPurchaseComplete,
            GlobalEvents.ShopPurchaseComplete];

    /// <summary>
    /// Looked up again at each read, so ShowInfo gets the row that matches at that moment.
    /// </summary>
    static RateMeTemplate? Due => RateMeTemplateList.FirstFiltered(row => row.CheckTriggers(DialogType.social));

    /// <summary>
    /// A page that was visited but whose reward is unclaimed still counts.
    /// </summary>
    public override bool HasInfoToShow() => BaseShownCheck()
        && SocialServiceSettings.Iterator.Any(page => !UserProfile.Instance.IsSocialServiceVisited(page.id)
            || !UserProfile.Instance.IsSocialRewardClaimed(page.id)) && Due != null;

    public override void ShowInfo() => Open(Dialog.JoinSocial, Due);
    protected override void OnDialogClose() { }
}
