/*
 * Passes Check to KeepShowing when enabled; Check sets the marker from the profile's current
 * state, and daily products not yet viewed also switch it on.
 */
namespace Brinewake.Lobby.Shop;

/// <summary>Marks the shop button while something in the shop is free.</summary>
public sealed class ShopButtonNotificator : Component
{
    TapjoyService? tapjoyService;

    public required SceneObject notificator;

    void Construct(TapjoyService? tapjoyService) => this.tapjoyService = tapjoyService;

    protected override void OnEnabled() => this.KeepShowing(Check);

    /// <summary>
    /// The null check comes first because the later tests need a profile. A Tapjoy product counts
    /// only once its service is initialized.
    /// </summary>
    public void Check() => notificator.Active = UserProfile.Instance != null && UserProfile.HasFunction(Functions.Shop)
        && (!UserProfile.IsNewDailyProductsViewed
            || ShopContentList.Iterator.Any(product => (!product.IsTapjoy || tapjoyService is { IsInitialized: true })
                && UserProfile.CanGetProductForFree(product.id)));
}
