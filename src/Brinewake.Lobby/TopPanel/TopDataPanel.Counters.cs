/*
 * Copies balances, rating, player and experience from the profile to the panel. Refresh updates
 * them all, while the Update...Value methods show a number given by the caller. The
 * Add...WithAnimation methods run when a reward arrives: they pulse the matching container and
 * show the new value, or for experience fill the slider.
 */
namespace Brinewake.Lobby.TopPanel;

/// <summary>The part for the player's balances, which follow the profile and are updated when flying rewards arrive.</summary>
public sealed partial class TopDataPanel
{
    /// <summary>
    /// Looked up at each use and possibly null; the Update methods that read balances then leave
    /// the display as it is.
    /// </summary>
    static ProfileData? Profile => UserProfile.Instance;

    void Refresh()
    {
        UpdateCash();
        UpdateMedals();
        UpdateExperience();
        UpdateRating();
        UpdatePlayer();
    }

    void UpdateCash()
    {
        if (Profile is not { } profile) return;
        UpdateSoftValue(profile.softCash);
        UpdateHardValue(profile.hardCash);
    }

    void UpdateMedals()
    {
        if (Profile is { } profile) UpdateCaptainMedalsValue(profile.captainMedals);
    }

    void UpdateRating()
    {
        if (Profile is { } profile) UpdateRatingValue(profile.skirmishRating);
    }

    void UpdatePlayer()
    {
        if (Profile is not { } profile) return;
        playerName.Value = profile.name;
        playerIcon.Sprite = ProfileAvatarSettings.GetAvatar(profile.avatarId);
    }

    void UpdateExperience()
    {
        if (Profile is not { } profile) return;
        var needed = UserProfile.GetExperienceToNextLevel();
        level.Localize($"{profile.level}");
        // A requirement of zero or less means there is no further progress to show, so the slider
        // is hidden and the division below is not reached.
        experienceSlider.Object.Active = needed > 0;
        if (needed <= 0) return;
        // The cast comes before the division; in whole numbers 50 / 200 would give 0 instead of
        // 0.25.
        experienceSlider.Value = (float)profile.experience / needed;
        ShowExperience(profile.experience, needed);
    }

    /// <summary>After an update that needs less experience for a level, the player may have more. He rises with the next battle.</summary>
    void ShowExperience(int value, int needed) => experienceText.Value = $"{Math.Min(value, needed)} / {needed}";

    public void UpdateSoftValue(int value) => softCash.Value = $"{value}";
    public void UpdateHardValue(int value) => hardCash.Value = $"{value}";
    public void UpdateCaptainMedalsValue(int value) => captainMedals.Value = $"{value}";

    public void UpdateRatingValue(int value)
    {
        rating.Value = $"{value}";
        // Visible only if isRatingShown is set and a profile exists whose predefined enemies are
        // completed; a missing profile hides it.
        ratingContainer.Active = isRatingShown && Profile?.IsPredefinedEnemiesCompleted() == true;
    }

    // ---- arriving rewards

    public void AddSoftCashWithAnimation(TargetAnimationSettings settings, int newValue)
    {
        softCashResourceContainer.ScalingAnimation(settings, "add_soft");
        // The number changes at once, while the icon is still pulsing.
        UpdateSoftValue(newValue);
    }

    public void AddHardCashWithAnimation(TargetAnimationSettings settings, int newValue)
    {
        hardCashResourceContainer.ScalingAnimation(settings, "add_hard");
        UpdateHardValue(newValue);
    }

    public void AddMedalsWithAnimation(TargetAnimationSettings settings, int newValue)
    {
        captainMedalsResourceContainer.ScalingAnimation(settings, "add_hard");
        UpdateCaptainMedalsValue(newValue);
    }

    public void AddBattlePassPointsWithAnimation(TargetAnimationSettings settings, int newValue)
    {
        if (Profile?.battlePass == null || battlePassResourceContainer == null) return;
        battlePassResourceContainer.ScalingAnimation(settings, "plate_appear");
        // Hides the counter when no deferred points remain. If it is only shown temporarily for a
        // flying reward, SetActive just records this and the counter disappears when that period
        // ends.
        if (UserProfile.DeferredRecourcesReward.battlePassPoints <= 0) battlePassResourceContainer.SetActive(false);
    }

    public void PlayerIconResourceAnimation(TargetAnimationSettings settings) => playerIconContainer.ScalingAnimation(settings, "add_hard");

    public void AddExperienceWithAnimation(TargetAnimationSettings settings, AddExperienceInfo info)
    {
        // An earlier fill would otherwise go on writing to the same slider.
        filling?.Stop();
        // Default info carries no before and after values, so the state is taken from the profile
        // without an animation.
        if (info == default)
        {
            UpdateExperience();
            return;
        }
        level.Localize($"{UserProfile.Instance.level}");
        experienceSlider.Object.Active = !info.IsMaxLevel;
        ShowExperience(info.After.Experience, info.After.Threshold);
        // After a level-up the bar fills from empty, as the old share belonged to another
        // threshold: 80 / 100 to 30 / 120 runs from 0 to 0.25. Without one, 30 / 100 to 50 / 100
        // runs from 0.3 to 0.5. It takes half the animation time.
        filling = Tween(info.IsLevelUp ? 0 : Share(info.Before), Share(info.After), settings.animationTime / 2,
            share => experienceSlider.Value = share);
    }
    Tween? filling;

    /// <summary>
    /// A threshold of zero or less counts as a full bar, which also avoids dividing by zero.
    /// </summary>
    static float Share((int Experience, int Threshold) of) => of.Threshold > 0 ? (float)of.Experience / of.Threshold : 1;
}
