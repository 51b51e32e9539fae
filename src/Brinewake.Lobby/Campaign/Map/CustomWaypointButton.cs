/*
 * Shows a place as locked or unlocked, and can hold back the change until the route has been
 * animated. Subclasses call Lock or Unlock, and the listeners set flags that the routine in
 * ShowUnlocked waits for.
 */
namespace Brinewake.Lobby.Campaign.Map;

/// <summary>A place beside the route that is unlocked by the player's progress.</summary>
public abstract class CustomWaypointButton : MapMarker
{
    bool isActive, screenLoaded, showUnlockAnimate;

    protected override void OnCreated()
    {
        this.Listen(LobbyEvents.CampaignTrailAnimated, () => showUnlockAnimate = isActive);
        this.Listen(GlobalEvents.ScreenFadeOut, _ => screenLoaded = true, getLastEvent: true);
    }

    public void Lock()
    {
        isActive = false;
        markerSwapper.InstantEnable("locked");
    }

    public void Unlock(bool needUnlockAnimation)
    {
        // Set before the routine starts, since the trail event copies this value.
        isActive = true;
        Run(ShowUnlocked(needUnlockAnimation));
    }

    IEnumerator<Wait> ShowUnlocked(bool needUnlockAnimation)
    {
        if (!needUnlockAnimation)
        {
            markerSwapper.InstantEnable("unlocked");
            yield break;
        }
        markerSwapper.InstantEnable("locked");
        // Both signals are remembered as flags, so they may come in either order.
        yield return Wait.Until(() => showUnlockAnimate && screenLoaded);
        markerSwapper.LerpEnable("unlocked", FadeSeconds);
    }
}
