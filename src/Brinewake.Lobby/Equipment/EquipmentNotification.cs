/*
 * Shows a badge while there are new templates of the kind in rewardType, unless a restriction
 * button found above it is not open. Separate from the badge, HasItemReadyForUpgrade tells whether
 * the player can pay for an upgrade or a new captain of that kind. Those checks read the current
 * profile and are false while there is none.
 */
namespace Brinewake.Lobby.Equipment;

/// <summary>A badge on a button that leads to something new for the player.</summary>
public sealed class EquipmentNotification : Component
{
    public required SceneObject notification;
    public TemplateNotificationType rewardType;

    static ProfileData? Profile => UserProfile.Instance;

    protected override void OnEnabled() => this.KeepShowing(SetupNotification);

    /// <summary>Hidden on buttons that are locked.</summary>
    public void SetupNotification() =>
        notification.Active = DoesPlayerHasNewItems() && Object.FindAbove<AbstractRestrictionButton>() is not { IsOpen: false };
    public bool DoesPlayerHasNewItems() => NewEntitiesService.HasNewTemplates(rewardType);

    // ---- affordable upgrades

    public bool HasItemReadyForUpgrade() => rewardType switch
    {
        TemplateNotificationType.Captain => HasCaptainReadyForUpgrade() || HasCaptainReadyForPurchase(),
        TemplateNotificationType.Equipment => HasEquipmentReadyForUpgrade(),
        _ => false,
    };

    /// <summary>Only fragments are checked, since coins are easy to get.</summary>
    public static bool HasEquipmentReadyForUpgrade() => Profile is { } profile && ItemUpgradeTemplateList.GetItemWithUpgrades().Any(id =>
        !profile.GetCraftDataTemplate(id).IsFake && profile.GetItemUpgradeInfo(id).level is var level
        && level < ItemUpgradeTemplateList.GetMaxLevelForItem(id)
        && profile.itemFragments.GetCount(id) >= ItemUpgradeTemplateList.Get(id, level + 1).costFragment);

    /// <summary>
    /// The price is that of the next level: a captain at level 3 counts if level 4 can be paid.
    /// Fully upgraded ones drop out first, so no price is asked for beyond the last level.
    /// </summary>
    public static bool HasCaptainReadyForUpgrade() => Profile is { } profile && CaptainTemplateList.Iterator.Any(captain =>
        profile.GetCaptain(captain.id) is { } owned && !captain.FullyUpgraded(owned.upgradeLevel) && CanPay(captain, owned.upgradeLevel + 1));

    /// <summary>
    /// A purchase costs the price of level 1. Captains that cannot be bought now are passed over
    /// before prices are compared.
    /// </summary>
    public static bool HasCaptainReadyForPurchase() => Profile is { } profile && CaptainTemplateList.Iterator.Any(captain =>
        !captain.IsTemporary && !profile.IsCaptainUnlocked(captain.id) && !captain.isUnavailableForUser && captain.IsAvailableForUser(profile.level)
        && CanPay(captain, 1));

    /// <summary>
    /// Coins, medals and fragments must all suffice, and the fragments are counted for this
    /// captain's id.
    /// </summary>
    static bool CanPay(CaptainTemplate captain, int level) =>
        UserProfile.HasEnoughResource(RewardItemType.Soft, captain.UpgradeSoftPrice(level))
        && UserProfile.HasEnoughResource(RewardItemType.CaptainMedals, captain.UpgradeMedalPrice(level))
        && UserProfile.HasEnoughResource(RewardItemType.Fragment, captain.UpgradeFragmentPrice(level), captain.id);
}
