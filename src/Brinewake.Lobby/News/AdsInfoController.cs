/*
 * Shows a modal window that can lead to the shop, once the profile records a battle advertisement,
 * and marks it as shown both locally and on the server.
 */
namespace Brinewake.Lobby.News;

/// <summary>Explains once, after the first interstitial advertisement, how to avoid them.</summary>
public sealed class AdsInfoController : SceneInformationProvider
{
    ModalWindow modalWindow = null!;
    WaitingScreen waitingScreen = null!;

    public override InformationType InfoType => InformationType.AdsInfo;

    void Construct(ModalWindow modalWindow, WaitingScreen waitingScreen) => (this.modalWindow, this.waitingScreen) = (modalWindow, waitingScreen);

    /// <summary>
    /// The screen is checked only if a lobby exists. A missing dialog controller, profile or
    /// adsData fails its pattern and gives false.
    /// </summary>
    public override bool HasInfoToShow() => (!LobbyUI.DoesInstanceExist() || LobbyUI.Instance.CurrentScreen == LobbyScreen.Home)
        && !waitingScreen.IsActive && dialogController is { CurrentDialogName: Dialog.None, IsQuestionOpen: false }
        && UserProfile.Instance?.adsData is { lastBattleAdsIsShowed: true, adsInfoIsShown: false };

    public override void ShowInfo()
    {
        modalWindow.ShowAdsInfo(() => dialogController.OpenShop(ShopCategory.Set));
        // Set locally too, so the next check is already false.
        UserProfile.Instance.adsData.adsInfoIsShown = true;
        ServerConnection.SetProfileAdditionalData(new Dictionary<string, string> { ["ads_info_is_shown"] = "true" });
    }
}
