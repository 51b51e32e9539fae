/*
 * Loads a dialog by its asset name, "Dialog_" plus the written name of the enum member, so the two
 * must match.
 */
namespace Brinewake.Core.Loading;

public sealed class DialogFactory : AbstractTemplatesFactory<AbstractDialog>
{
    public void GetDialogAsync(Dialog dialog, Action<Template<AbstractDialog>> onDialogLoad, Action? onError = null) =>
        GetOriginalAssetAsync("Dialog_" + Utils.WriteEnum(dialog), onDialogLoad, onError);
}
