/*
 * Fills the result screen from the reward data and the profile's battle parameters, then waits.
 * Show stores the callback, sets up the panel, rebuilds the reward tiles and plays the sound;
 * OnContinue hands control back through that callback.
 */
namespace Brinewake.Presentation.Hud;

/// <summary>Who has won, and what it has brought. It waits for the player.</summary>
public sealed class BattleResultScreen : Component
{
    const int MostTiles = 5;

    public required BattleEndPanel panel;
    public required SceneObject rays, tiles;
    public required Text reason;
    public required Template<RewardTile> tilePrefab;

    IAudioService audioPlayer = null!;
    Action? onClose;
    void Construct(IAudioService audioPlayer) => this.audioPlayer = audioPlayer;

    public void Show(RewardsWindow.RewardData data, bool isVictory, Action close)
    {
        onClose = close;
        Object.Active = true;
        // The battle parameters must still be set here, as both captains' profiles are read from
        // them.
        var sides = UserProfile.battleParameters!;
        panel.Initialize(data.endGameType);
        panel.SetupPanel(data.view, data.reward ?? new(), sides.playerProfile, sides.enemyProfile);
        panel.TryShowDefeatHints();
        rays.Active = isVictory;
        // An ending of Null gives the neutral key "battle_over"; otherwise the key joins won or
        // lost with the written name of the ending.
        reason.Key = data.endGameType == EndGameType.Null ? "battle_over" : $"battle_end_{(isVictory ? "won" : "lost")}_{Utils.WriteEnum(data.endGameType)}";
        // Removes the tiles of an earlier result, which would otherwise stand beside the new ones.
        tiles.DestroyChildren();
        foreach (var line in new RewardSummary(data.reward).items.Take(MostTiles)) tilePrefab.Copy(tiles).Show(line);
        audioPlayer.Play(isVictory ? "get_trophy_win" : "jingle_lose");
    }

    public void OnContinue()
    {
        // The callback is cleared before it is called, so a second press does nothing, and a
        // callback that calls Show again keeps the newly stored one.
        var call = onClose;
        onClose = null;
        call?.Invoke();
    }
}
