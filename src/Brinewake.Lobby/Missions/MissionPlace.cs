/*
 * Decides whether a task has a place to lead to, by asking the dialog and screen factories whether
 * they hold it.
 */
namespace Brinewake.Lobby.Missions;

/// <summary>Checks whether the place where a task is done exists and, for the forge, is unlocked.</summary>
static class MissionPlace
{
    /// <summary>
    /// The dialog counts only when the screen is None. Skirmish is looked up as a dialog, and a
    /// screen not listed gives false.
    /// </summary>
    public static bool Exists(MissionTargetScreen screen, Dialog dialog) => screen switch
    {
        MissionTargetScreen.None => dialog != Dialog.None && ResourcesManager.DialogFactory.Has(dialog)
            && (dialog != Dialog.Forge || UserProfile.HasFunction(Functions.Forge)),
        MissionTargetScreen.Lobby => true,
        MissionTargetScreen.Skirmish => ResourcesManager.DialogFactory.Has(Dialog.Skirmish),
        MissionTargetScreen.Equipment or MissionTargetScreen.ShipUpgrade => ResourcesManager.ScreensFactory.Has(LobbyScreen.Equipment),
        MissionTargetScreen.Campaign => ResourcesManager.ScreensFactory.Has(LobbyScreen.Campaign),
        MissionTargetScreen.Ship => ResourcesManager.ScreensFactory.Has(LobbyScreen.Ship),
        _ => false,
    };
}
