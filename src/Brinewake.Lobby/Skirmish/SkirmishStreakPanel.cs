/*
 * Shows a row of parts for each chest and lights as many as the profile has victories counted.
 * CreateStreaks makes the parts once, and UpdateStreaks, which OnEnabled hands to KeepShowing,
 * sets them from the profile.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>The victories that currently count towards the two chests.</summary>
public sealed class SkirmishStreakPanel : Component
{
    readonly List<StreakPart> shortStreaks = [], longStreaks = [];

    public required SceneObject shortStreakContainer, longStreakContainer;
    /// <summary>Hidden while no chest is available, as victories do not count towards it then.</summary>
    public required SceneObject shortStreakRow, longStreakRow;
    public required Template<StreakPart> streakPartTemplate;

    protected override void OnCreated() => CreateStreaks();

    protected override void OnEnabled()
    {
        this.KeepShowing(UpdateStreaks);
        // No callback is passed, since the rows are drawn from the profile and not from this
        // answer.
        ServerConnection.GetSkirmishChestInfo(false, false, null);
    }

    public void CreateStreaks()
    {
        // Adds to the lists without clearing them, so a second call would double both rows.
        for (var i = 0; i < GameParameters.skirmishWinCounterLength; i++) shortStreaks.Add(streakPartTemplate.Copy(shortStreakContainer));
        for (var i = 0; i < GameParameters.skirmishWinStreakLength; i++) longStreaks.Add(streakPartTemplate.Copy(longStreakContainer));
    }

    public void UpdateStreaks()
    {
        // Predefined opponents have chests of their own.
        var (player, isRated) = (UserProfile.Instance, UserProfile.IsPredefinedEnemiesCompleted());
        // Against predefined opponents the short row is shown and the long one hidden, whatever
        // the counts. Later each row depends on its own count.
        shortStreakRow.Active = !isRated || player.skirmishWinsChestAvailableCount > 0;
        longStreakRow.Active = isRated && player.skirmishStreakChestAvailableCount > 0;
        try
        {
            // A counter of 2 lights parts 0 and 1; one above the length of the row lights them
            // all.
            for (var i = 0; i < shortStreaks.Count; i++) shortStreaks[i].Enable(i < UserProfile.Instance.skirmishBasicRewardCounter);
            for (var i = 0; i < longStreaks.Count; i++) longStreaks[i].Enable(i < UserProfile.Instance.skirmishStreakRewardCounter);
        }
        catch (Exception fault)
        {
            // Adds the lengths and the user to the report, and keeps the cause as the inner
            // exception.
            throw new InvalidOperationException($"UpdateStreaks failed. Short {shortStreaks.Count} Long {longStreaks.Count} Profile {UserProfile.UserId}", fault);
        }
    }
}
