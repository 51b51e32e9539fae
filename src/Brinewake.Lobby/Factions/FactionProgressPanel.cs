/*
 * Shows the state of a faction race and refreshes it every minute. Setup starts the FollowRace
 * loop and loads the pictures; the loop calls SetupProgress, which turns the share into slider,
 * numbers and leader label. The first faction of the race is on the left, the last on the right.
 */
namespace Brinewake.Lobby.Factions;

/// <summary>The race between two factions: who leads, and the player's contribution.</summary>
public sealed class FactionProgressPanel : Component
{
    /// <summary>
    /// The running refresh loop. Setup stops it before starting another, so only one race is
    /// followed.
    /// </summary>
    Routine? following;

    public required Image leftArtImage, rightArtImage, artImage;
    public required FactionProgressSlider progressSlider;
    public required LocalizationKey leftFactionLabel, rightFactionLabel, teamNameLabel;
    public required SceneObject tieLabel;
    public required Text shareText, teamDescription, points;

    /// <summary>The first faction's current share in percent.</summary>
    public static float GetCurrentProgressValue(ShortEventsScheduleRecord record) =>
        FactionEventsSettingsList.TryGetValue(record.eventId, out var race)
            ? race.GetShare(record, Utils.GetCurrentDate()) : FactionEventsSettings.Tie;

    public void Setup(ShortEventsScheduleRecord record)
    {
        var race = FactionEventsSettingsList.Get(record.eventId);
        following?.Stop();
        following = Run(FollowRace(record, race));
        Show(leftArtImage, race.factions[0]);
        Show(rightArtImage, race.factions[^1]);
        // Without a faction of his own, the player's part of the panel is left as it was.
        if (UserProfile.Instance.factionData is not { factionId.Length: > 0 } own) return;
        var faction = FactionsList.Get(own.factionId);
        Show(artImage, own.factionId);
        teamNameLabel.SetTextId(faction.NameKey);
        teamDescription.Value = faction.DescribeAbilities();
        points.Value = $"{own.points}";
    }

    IEnumerator<Wait> FollowRace(ShortEventsScheduleRecord record, FactionEventsSettings race)
    {
        while (true)
        {
            // Runs before the first wait, so the panel is filled without a minute's delay.
            SetupProgress(record, race);
            yield return Wait.ForMoment(Utils.GetCurrentTime() + Utils.SECONDS_IN_MINUTE);
        }
    }

    void SetupProgress(ShortEventsScheduleRecord record, FactionEventsSettings race)
    {
        var share = GetCurrentProgressValue(record);
        // The slider gets the unrounded share as a fraction, so 62.6 becomes 0.626.
        progressSlider.SetValue(share / 100);
        var first = (int)MathF.Round(share);
        // The second number is derived from the first, so both add up to 100 after rounding: 62.6
        // gives "63 : 37".
        shareText.Value = $"{first} : {100 - first}";
        // A lead too small to be visible counts as a tie.
        var leader = first == FactionEventsSettings.Tie || !record.IsInProgress(Utils.GetCurrentDate()) ? "" : race.GetWinningId(share);
        // An empty leader means a tie or a race that is not in progress, and both show the tie
        // label.
        tieLabel.Active = leader == "";
        (leftFactionLabel.Object.Active, rightFactionLabel.Object.Active) = (leader == race.factions[0], leader == race.factions[^1]);
        if (leader == "") return;
        var name = Localization.Instance.Get(FactionsList.Get(leader).NameKey);
        // Both labels get the winner's name, but only the one on his side is active.
        leftFactionLabel.Localize(name);
        rightFactionLabel.Localize(name);
    }

    void Show(Image image, string factionId)
    {
        // Hidden until the new picture arrives, so an old one is not shown for the wrong faction.
        // The panel may be gone by then, hence the check in the callback.
        image.Object.Active = false;
        ResourcesManager.ItemsIconsFactory.GetIconAsync("Factions/art_" + FactionsList.Get(factionId).icon, sprite =>
        {
            if (this.Exists()) (image.Sprite, image.Object.Active) = (sprite, true);
        });
    }
}
