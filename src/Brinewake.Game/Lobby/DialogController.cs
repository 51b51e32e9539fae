namespace Brinewake.Lobby;

/// <summary>Opens dialogs one above the other.</summary>
public sealed class DialogController : Component, ISceneService
{
    public readonly record struct DialogStruct(Dialog dialogName, object? objectForInit, Action? onCloseAction, bool onlyManualOpen = false);

    public Dialog CurrentDialogName { get; private set; }
    public bool IsAnyDialogsInStack => false;

    public void OpenDialog(DialogStruct dialogData)
    {
        // There is no such dialog yet: whoever waits for its end goes on.
        World.Log.Info($"Dialog {dialogData.dialogName} is skipped");
        dialogData.onCloseAction?.Invoke();
    }
}
