/*
 * Loads shared dialog parts by a name built from their type, so RewardPanel requests
 * DialogObject_reward_panel.
 */
namespace Brinewake.Lobby.Dialogs;

public sealed class AdditionalDialogObjectFactory : AbstractTemplatesFactory<AbstractAdditionalDialogObject>
{
    public void GetObjectAsync(AdditionalDialogObjectType type, Action<Template<AbstractAdditionalDialogObject>> onObjectLoad) =>
        GetOriginalAssetAsync("DialogObject_" + Utils.WriteEnum(type), onObjectLoad);
}
