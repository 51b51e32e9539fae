/*
 * Loads dialog templates by enum value, using the same id for loading and for the existence check:
 * "Dialog_" followed by the text from Utils.WriteEnum.
 */
namespace Brinewake.Lobby.Dialogs;

public sealed class DialogFactory : AbstractTemplatesFactory<AbstractDialog>
{
    public void GetDialogAsync(Dialog dialog, Action<Template<AbstractDialog>> onDialogLoad, Action? onError = null) =>
        GetOriginalAssetAsync(IdOf(dialog), onDialogLoad, onError);

    /// <summary>Whether the dialog exists.</summary>
    public bool Has(Dialog dialog) => Has(IdOf(dialog));

    static string IdOf(Dialog dialog) => "Dialog_" + Utils.WriteEnum(dialog);
}
