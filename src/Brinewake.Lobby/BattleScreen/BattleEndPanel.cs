/*
 * Shows the winner, both players and, after a defeat, hints chosen by the way the battle ended.
 * Initialize must come first because SetupPanel picks the hints by the stored endGameType;
 * TryShowDefeatHints then reveals them if the defeat header is in use. ResetHints removes the
 * copied lines, so that the next battle of a sequence starts with an empty list.
 */
namespace Brinewake.Lobby.BattleScreen;

/// <summary>Announces victory or defeat with both players, and gives advice after a defeat.</summary>
public sealed class BattleEndPanel : Component
{
    public required Group fading;
    public required SceneObject battleWinHeader, battleLoseHeader, defeatHintsContainer, defeatHintsHolder;
    public required PlayerInfo playerInfo, enemyInfo;
    public required Text defeatHintsTitle;
    public required Template<Text> defeatHintPrefab;

    readonly List<SceneObject> hints = [];
    EndGameType endGameType;
    bool defeatHintInitialized;

    public void Initialize(EndGameType endGameType)
    {
        this.endGameType = endGameType;
        if (endGameType == EndGameType.Null) battleWinHeader.Active = battleLoseHeader.Active = false;
        defeatHintsContainer.Active = false;
    }

    public void SetupPanel(RewardsWindow.AdditionalViewType viewType, Reward? reward, ProfileData playerData, ProfileData enemyData)
    {
        var rated = viewType is RewardsWindow.AdditionalViewType.SkirmishWin or RewardsWindow.AdditionalViewType.SkirmishLost;
        // The player's rating includes the change from the reward but never falls below 0: 20 with
        // a change of -30 shows 0. The enemy's is shown unchanged.
        playerInfo.SetupText(playerData.name, rated ? $"{Math.Max(0, playerData.skirmishRating + (reward?.skirmishRating ?? 0))}" : "");
        enemyInfo.SetupText(enemyData.name, rated ? $"{enemyData.skirmishRating}" : "");
        playerInfo.SetupAvatar(ProfileAvatarSettings.GetAvatar(playerData.avatarId), false);
        enemyInfo.SetupAvatar(ProfileAvatarSettings.GetAvatar(enemyData), true);
        var won = viewType is RewardsWindow.AdditionalViewType.BattleWin or RewardsWindow.AdditionalViewType.SkirmishWin;
        (battleWinHeader.Active, battleLoseHeader.Active) = (won, !won);
        playerInfo.SetDefeat(!won);
        enemyInfo.SetDefeat(won);
        SetupDefeatHints();
    }

    public void SetupDefeatHints()
    {
        var keys = Localization.Instance.GetDefeatHintKeys(endGameType).ToList();
        defeatHintInitialized = keys.Count > 0;
        if (!defeatHintInitialized)
        {
            defeatHintsContainer.Active = false;
            return;
        }
        // The first key is the title and the others become lines, so a single key gives a title
        // without lines.
        defeatHintsTitle.Key = keys[0];
        foreach (var key in keys.Skip(1))
        {
            var line = defeatHintPrefab.Copy(defeatHintsHolder);
            line.Key = key;
            hints.Add(line.Object);
        }
    }

    /// <summary>
    /// SetupPanel prepares hints after victories too, so the header check is what keeps them hidden
    /// then.
    /// </summary>
    public void TryShowDefeatHints() => defeatHintsContainer.Active = defeatHintInitialized && battleLoseHeader.InUse;

    public void ResetHints()
    {
        foreach (var hint in hints) hint.Destroy();
        hints.Clear();
    }
}
