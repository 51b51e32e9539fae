/*
 * Puts an invented battle into UserProfile and opens the debriefing dialog on it, so that results
 * can be seen without a fight. ShowSample starts Show, which overwrites the static battle type and
 * parameters before the dialog opens.
 */
namespace Brinewake.Lobby.Debriefing;

/// <summary>Shows example results of a battle over the lobby.</summary>
public sealed class SampleResults : Component, ISample
{
    public BattleType battle;
    public bool isVictory = true;
    public required string enemy;
    public string enemyName = "", enemyAvatar = "", chest = "";
    public EndGameType ending = EndGameType.ShipDestroyed;
    public int coins, armadaRating, roadCoins;

    public void ShowSample() => Run(Show());

    IEnumerator<Wait> Show()
    {
        // The dialog needs a lobby that exists, shows a screen and is not changing it.
        yield return Wait.Until(() => LobbyUI.Instance is { ScreenChanging: false, CurrentScreen: not LobbyScreen.None });
        var opponent = BuildProfiles.Create(enemy, "enemy");
        (opponent.name, opponent.avatarId) = (enemyName, enemyAvatar);
        UserProfile.currentBattleType = battle;
        UserProfile.battleParameters = new() { playerProfile = UserProfile.Instance, enemyProfile = opponent };
        if (roadCoins > 0) UserProfile.ArmadaManager = new([]) { TrophyRoadReward = new Reward { softCash = roadCoins } };
        Reward reward = new() { softCash = coins, armadaRating = armadaRating };
        // An empty chest name gives no extra reward; otherwise the chest holds the same coins as
        // the main reward.
        List<RewardAdditionalData> chests = chest.Length > 0 ? [new(new Reward { softCash = coins }, chest)] : [];
        var view = isVictory ? RewardsWindow.AdditionalViewType.BattleWin : RewardsWindow.AdditionalViewType.BattleLost;
        LobbyUI.Instance.DialogController.OpenDialog(new(Dialog.BattleDebriefing,
            new BattleDebriefing.Settings(new(reward, view, ending, chests), isVictory, new(reward, ending, [], 0, 0))));
    }
}
