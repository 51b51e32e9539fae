/*
 * Forwards button clicks to the LobbyUI singleton, which decides whether a screen or dialog really
 * opens.
 */
namespace Brinewake.Lobby.Screens;

/// <summary>Methods called by buttons in the lobby's templates.</summary>
public sealed class LobbyButtonsHelper : Component
{
    public void OnBackButtonClick() => LobbyUI.Instance.OpenPreviousScreen();
    public void OnOpenEquipmentClick() => LobbyUI.Instance.OpenEquipmentScreen();
    public void OnSkirmishClick() => LobbyUI.Instance.OpenSkirmish();
    public void OnTryOpenCampaignClick() => LobbyUI.Instance.OpenCampaignRegion(null);
    public void OnBriefingClick() => LobbyUI.Instance.OpenFindEnemy();

    public void OnOpenShipsClick()
    {
        // A ship on trial leads to a warning in the log and no switch. Otherwise the selected slot
        // is passed on as the one to refill.
        if (UserProfile.IsShipTrial(UserProfile.Instance.activeShip)) World.Log.Warn("Попытка зайти на экран смены кораблей с триальным кораблём");
        else LobbyUI.Instance.OpenShipScreen(UserProfile.Instance.GetSelectedShipyardSlot());
    }
}
