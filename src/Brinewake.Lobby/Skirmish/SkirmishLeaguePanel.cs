/*
 * Shows either the player's league and rating or, while he has no known league, how many
 * predefined opponents he has beaten. UpdateLeagueProgress chooses between them and sets the
 * button; ShowLeague and ShowFirstOpponents write the numbers and share Show for the picture, name
 * and bar.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>The player's league on the home screen, with his progress towards the next one.</summary>
public sealed class SkirmishLeaguePanel : Component
{
    const string TUTOARIAL_LEAGUE = "skirmish_league_name_tutorial", TUTORIAL_SPRITE_ID = "tutorial";

    public required Button button;
    public required LocalizationKey nameLabel;
    public required Bar progressSlider;
    public required Text progressText;
    public required Image icon;

    protected override void OnEnabled() => this.KeepShowing(UpdateLeagueProgress);

    public void UpdateLeagueProgress()
    {
        if (UserProfile.Instance is not { } profile) return;
        // An object without an IDestination passes the last test; only one whose Exists is false
        // locks the button.
        button.Interactable = UserProfile.SkirmishLeagueData != null && UserProfile.HasFunction(Functions.League)
            && Object.Get<IDestination>() is not { Exists: false };
        if (UserProfile.SkirmishLeagueData is { } league && SkirmishLeagueTemplateList.Contains(league.templateId))
            ShowLeague(SkirmishLeagueTemplateList.Get(league.templateId), profile.skirmishRating);
        else ShowFirstOpponents(profile.skirmishNextPredefinedEnemyIndex);
    }

    void ShowLeague(SkirmishLeagueTemplate league, int rating)
    {
        // A toRating of 0 stands for a league without an upper limit, so its bar is full and no
        // share is calculated.
        Show(league.id, league.GetNameLocalizationKey(), league.toRating != 0 ? GetLeagueProgress(league) : 1);
        progressText.Value = league == SkirmishLeagueTemplateList.Iterator.Last() ? $"{rating}" : $"{rating} / {league.toRating}";
    }

    /// <summary>Before the first league, the progress counts predefined opponents.</summary>
    void ShowFirstOpponents(int beaten)
    {
        // Counts SkirmishEnemy0, SkirmishEnemy1 and so on up to the first missing id, so the ids
        // must have no gaps.
        var count = 0;
        while (EquipmentTemplateList.Contains("SkirmishEnemy" + count)) count++;
        // With 2 of 8 beaten the bar stands at 0.25. Without any such templates it is full, which
        // avoids a division by zero.
        Show(TUTORIAL_SPRITE_ID, TUTOARIAL_LEAGUE, count > 0 ? (float)beaten / count : 1);
        progressText.Value = $"{beaten} / {count}";
    }

    void Show(string picture, string name, float progress)
    {
        nameLabel.SetTextId(name);
        progressSlider.Value = progress;
        ResourcesManager.ItemsIconsFactory.GetSkirmishLeagueIconAsync(picture, sprite => { if (this.Exists()) icon.Sprite = sprite; });
    }

    /// <summary>
    /// The share of the league's range that the rating has covered: from 1000 to 1500, a rating of
    /// 1200 gives 200 / 500 = 0.4. The result is not clamped, and the two limits must differ.
    /// </summary>
    public static float GetLeagueProgress(SkirmishLeagueTemplate league) =>
        (float)(UserProfile.Instance.skirmishRating - league.fromRating) / (league.toRating - league.fromRating);
}
