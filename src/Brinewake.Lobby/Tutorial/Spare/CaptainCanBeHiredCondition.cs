/*
 * Passes if the captain is available at the player's level, is still locked, and the player has
 * enough of all three: soft resource, medals and fragments. An unknown captainId fails before the
 * profile is asked.
 */
namespace Brinewake.Lobby.Tutorial.Spare;

public sealed class CaptainCanBeHiredCondition : Component, IRunCondition
{
    public string captainId = "";

    public bool Check() => CaptainTemplateList.TryGetValue(captainId, out var captain) && UserProfile.Instance is var profile
        && captain.IsAvailableForUser(profile.level) && !profile.IsCaptainUnlocked(captainId)
        && UserProfile.HasEnoughResource(RewardItemType.Soft, captain.UnlockSoftPrice())
        && UserProfile.HasEnoughResource(RewardItemType.CaptainMedals, captain.UnlockMedalPrice())
        && profile.itemFragments.Enough(captainId, captain.UnlockFragmentPrice());
}
