/*
 * Gives the lobby typed access to factories held by the shared ResourcesManager. Each read casts
 * the field, so a factory of another type throws there.
 */
namespace Brinewake.Lobby.Screens;

public static class LobbyResources
{
    extension(ResourcesManager)
    {
        public static ScreensFactory ScreensFactory => (ScreensFactory)ResourcesManager.Instance.screensFactory;
        public static DialogFactory DialogFactory => (DialogFactory)ResourcesManager.Instance.dialogFactory;
        public static AdditionalDialogObjectFactory AdditionalDialogObjectFactory =>
            (AdditionalDialogObjectFactory)ResourcesManager.Instance.additionalDialogObjectFactory;
    }
}
