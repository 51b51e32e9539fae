/*
 * Passes clicks to ScutiShopHandler and shows its news about products and rewards as icons. The
 * news is requested again whenever the button is enabled, and a click clears both icons.
 */
namespace Brinewake.Lobby.Partners;

/// <summary>Opens the rewards store; hidden if there is none.</summary>
public sealed class ScutiButton : Component
{
    const int FirstAfterTutorialBattles = 8;

    ScutiShopHandler? shopHandler;

    public required SceneObject notificationIcon, container;
    public SceneObject? newItems;

    void Construct(ScutiShopHandler? shopHandler) => this.shopHandler = shopHandler;

    protected override void OnCreated()
    {
        // Without a handler, or with the store switched off, the object removes itself and
        // subscribes to nothing.
        if (shopHandler == null || !GameParameters.IsScutiEnabled)
        {
            Object.Destroy();
            return;
        }
        ShowNewItems(false);
        shopHandler.onNewProduct += ShowNewItems;
        shopHandler.onNewReward += ShowNewReward;
        UndoLater(() =>
        {
            shopHandler.onNewProduct -= ShowNewItems;
            shopHandler.onNewReward -= ShowNewReward;
        });
    }

    void ShowNewItems(bool value) => newItems?.Active = value;
    void ShowNewReward(bool value) => notificationIcon.Active = value;

    protected override void OnEnabled()
    {
        shopHandler?.RequestNew();
        // Shown once the tutorial has ended or its index has reached 8: at 7 the container is
        // still hidden. It is hidden as well while there is no profile.
        container.Active = UserProfile.Instance is { } profile
            && (profile.isTutorialEnded || profile.tutorialSequenceIndex >= FirstAfterTutorialBattles);
    }

    public void OnClick()
    {
        shopHandler!.OpenStore();
        ShowNewReward(false);
        ShowNewItems(false);
        AnalyticsUtils.SendEvent("scuti_button_click");
    }
}
