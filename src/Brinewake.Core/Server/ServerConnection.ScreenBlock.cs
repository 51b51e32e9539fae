/*
 * Counts down while the connection is missing and then sends ConnectionLost, or
 * ConnectionEsteblished once a block is lifted. BlockScreenForSemiOnline starts the countdown,
 * WatchConnection advances it by the elapsed seconds, and UnblockScreenForSemiOnline ends it.
 * During a battle or behind the curtain the block is put off, and each ScreenFadeOut event tries
 * again.
 */
namespace Brinewake.Core.Server;

/// <summary>Blocks the screen when the connection is lost for long, but never during a battle.</summary>
public sealed partial class ServerConnection
{
    LoadingCurtain? loadingCurtain;
    /// <summary>
    /// Negative means that no countdown is running.
    /// </summary>
    float screenBlockTimer = -1;
    bool screenBlockWasDelayed;

    /// <summary>Seconds without a connection before the screen is blocked.</summary>
    public float timeBeforeScreenBlock = 5;

    public bool IsScreenBlocked { get; private set; }

    /// <summary>While this curtain is visible, the screen is not blocked as well.</summary>
    public void SetLoadingCurtain(LoadingCurtain curtain) => loadingCurtain = curtain;

    public void BlockScreenForSemiOnline()
    {
        // Repeated calls must not restart a running countdown, or the block might never come.
        if (screenBlockTimer < 0 && !IsScreenBlocked) screenBlockTimer = timeBeforeScreenBlock;
    }

    public void UnblockScreenForSemiOnline()
    {
        screenBlockTimer = -1;
        // A delayed block has to be cancelled too, or the next fade-out would block the screen
        // although the connection is back.
        if (IsScreenBlocked || screenBlockWasDelayed) UnblockScreen();
    }

    void WatchConnection(float seconds)
    {
        if (screenBlockTimer < 0) return;
        screenBlockTimer -= seconds;
        if (screenBlockTimer > 0) return;
        screenBlockTimer = -1;
        BlockScreen();
    }

    void BlockScreen()
    {
        var isBattle = World.Scenes.Open is [var scene, ..] && scene.Name.StartsWith("BattleScene", StringComparison.Ordinal);
        if (isBattle || loadingCurtain.Exists() && loadingCurtain.IsVisible)
        {
            DelayScreenBlock();
            return;
        }
        CancelDelayedScreenBlock();
        IsScreenBlocked = true;
        GlobalEventManager.SendEvent(GlobalEvents.ConnectionLost);
    }

    void UnblockScreen()
    {
        CancelDelayedScreenBlock();
        if (!IsScreenBlocked) return;
        IsScreenBlocked = false;
        GlobalEventManager.SendEvent(GlobalEvents.ConnectionEsteblished);
    }

    void DelayScreenBlock()
    {
        // Subscribes only once, however often the attempt is put off.
        if (screenBlockWasDelayed) return;
        screenBlockWasDelayed = true;
        GlobalEventManager.Subscribe(GlobalEvents.ScreenFadeOut, BlockScreen);
    }

    void CancelDelayedScreenBlock()
    {
        screenBlockWasDelayed = false;
        GlobalEventManager.Unsubscribe(GlobalEvents.ScreenFadeOut, BlockScreen);
    }
}
