/*
 * Fills a row from a league template and marks its state: the current league has the border, the
 * others the dark mask. SetActive can move that mark later without filling the row again.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>One league in the list, with its required rating and the reward for reaching it.</summary>
public sealed class SkirmishLeagueRewardPanel : Component
{
    public required LocalizationKey leagueName;
    public required Image leagueImage;
    public required Text toRatingValue;
    public required SceneObject darkMask, border;
    public required RewardLogicComponent rewardLogic;

    public void Init(SkirmishLeagueTemplate league, bool isCurrent, bool isComplete)
    {
        // The lower limit of the league, at which it is entered, despite the name of the field.
        toRatingValue.Value = $"{league.fromRating}";
        leagueName.SetTextId(league.GetNameLocalizationKey());
        ResourcesManager.ItemsIconsFactory.GetSkirmishLeagueIconAsync(league.id, sprite => { if (this.Exists()) leagueImage.Sprite = sprite; });
        SetActive(isCurrent);
        rewardLogic.Init(league.rewardTag, true);
        // Follows rewardLogic.Init, so that the marks go to the cards of this league's reward.
        foreach (var card in rewardLogic.RewardObjects) card.SetEnableChecker(isComplete);
    }

    public void SetActive(bool isActive) => (darkMask.Active, border.Active) = (!isActive, isActive);
}
