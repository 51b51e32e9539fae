/*
 * Plays a change of rating through up to two tables: the league before the battle and, if it
 * differs, the one after it. Init builds both and draws the first; the owner then moves the player
 * with ChangePlayerIndex, and UpdateLeague goes on to the second. playerIndex is the player's slot
 * in list.createdPanels, so the two must change together.
 */
namespace Brinewake.Lobby.Skirmish;

/// <summary>The league table in the results of a battle. It manages the places; its owner animates the rows.</summary>
public sealed partial class SkirmishCurrentLeagueFakePanel : Component
{
    Routine? moveScrollRectToPlayer;
    LeagueTableSettings? currentLeague, nextLeague;

    public required SceneObject contentHolder;
    public required LocalizationKey label;
    public required Image leagueIcon;
    public required SkirmishUserList list;

    public int playerIndex { get; private set; }
    public bool InSomeLeague => currentLeague != null;
    public bool NeedChangeLeague => nextLeague != null;
    public string? CurrentLeagueTemplateId => currentLeague?.leagueData.templateId;
    public string? NextLeagueTemplateId => nextLeague?.leagueData.templateId;
    /// <summary>
    /// Needs a current league, as do the direction and the panels below; InSomeLeague tells whether
    /// there is one.
    /// </summary>
    public int DistanceBetweenIndexes => currentLeague!.distancePlayerIndex;
    /// <summary>
    /// Steps over both tables: 3 places in the old league and 2 in the new one give 5.
    /// </summary>
    public int FullDistanceBetweenIndexes => currentLeague == null ? 0 : currentLeague.distancePlayerIndex + (nextLeague?.distancePlayerIndex ?? 0);
    public PositionDirection PlayerPositionDirection => currentLeague!.playerPositionDirection;
    public SkirmishUserPanel PlayerPanel => list.createdPanels[playerIndex];
    /// <summary>The row that the player passes next.</summary>
    public SkirmishUserPanel PassedPanel => list.createdPanels[playerIndex - (int)PlayerPositionDirection];

    /// <param name="currentLeagueData">The league before the battle, or null if the player had none.</param>
    public void Init(SkirmishLeagueData? currentLeagueData, SkirmishLeagueData nextLeagueData, int currentRating, int needRating)
    {
        currentLeague = currentLeagueData == null ? null : new(currentLeagueData, currentRating, needRating, false);
        // A missing current league has a null id, which also differs from the new one. The new
        // table then waits in nextLeague, and nothing is drawn until UpdateLeague.
        nextLeague = CurrentLeagueTemplateId == nextLeagueData.templateId ? null : new(nextLeagueData, currentRating, needRating, true);
        SetupLeague();
    }

    void SetupLeague()
    {
        if (currentLeague == null) return;
        label.SetTextId(currentLeague.leagueName);
        ResourcesManager.ItemsIconsFactory.GetSkirmishLeagueIconAsync(currentLeague.leagueData.templateId,
            sprite => { if (this.Exists()) leagueIcon.Sprite = sprite; });
        list.Clear();
        // Set before the rows are added, since the loop marks the player's row by this index and
        // PlayerPanel looks it up.
        playerIndex = currentLeague.startPlayerIndex;
        for (var i = 0; i < currentLeague.sortedTable.Count; i++)
        {
            var user = currentLeague.sortedTable[i];
            list.Add(i, user.name, i == playerIndex ? user.needRating : user.rating, i == playerIndex);
        }
        // Drawn last, so that it passes in front of the other rows.
        PlayerPanel.Object.MoveTo(list.leagueContainer);
        StartMoveScrollToPlayer(false);
    }

    public void UpdateLeague()
    {
        if (CurrentLeagueTemplateId == NextLeagueTemplateId) return;
        (currentLeague, nextLeague) = (nextLeague, null);
        SetupLeague();
    }

    public void ChangePlayerRating(int value) => PlayerPanel.ChangeRatingText(value);

    /// <summary>
    /// Moves the player by one place. The caller counts the steps: nothing here stops at
    /// needPlayerIndex, and a step beyond the table would index outside createdPanels.
    /// </summary>
    public void ChangePlayerIndex()
    {
        if (PlayerPositionDirection == PositionDirection.None) return;
        // Both panels are looked up through playerIndex, so they are taken before it changes.
        var (player, passed, old) = (PlayerPanel, PassedPanel, playerIndex);
        // Place 0 is first, so Up lowers the index: from 5 the player goes to 4, and the row that
        // was at 4 gets 5. Only the list and the place numbers are swapped; the offsets of the
        // rows stay as they are.
        playerIndex -= (int)PlayerPositionDirection;
        (list.createdPanels[playerIndex], list.createdPanels[old]) = (player, passed);
        player.ChangeIndexText(playerIndex);
        passed.ChangeIndexText(old);
    }

    // ---- keeping the player's row visible

    public void StopMoveScrollToPlayer() => moveScrollRectToPlayer?.Stop();

    public void StartMoveScrollToPlayer(bool repeating)
    {
        if (!Object.InUse) return;
        // A second routine would overwrite the handle of the first, and a repeating one could then
        // no longer be stopped.
        StopMoveScrollToPlayer();
        moveScrollRectToPlayer = Run(Following(repeating));
    }

    IEnumerator<Wait> Following(bool repeating)
    {
        // Centres once, or in each frame until stopped, which keeps up with a row in motion.
        // PlayerPanel is looked up anew each time, so a change of league is followed too.
        do
        {
            yield return Wait.Frame;
            if (InSomeLeague) list.Centre(PlayerPanel);
        }
        while (repeating);
    }
}
