/*
 * Shows a captain's icon, name and description, looked up by template id on top of what
 * TemplateCardBase stores.
 */
namespace Brinewake.Lobby.Spare;

public sealed class CaptainTemplateRewardCard : TemplateCardBase
{
    public required LocalizationKey captainName, description;

    public override void Init(string templateId, Action<string>? onClick)
    {
        base.Init(templateId, onClick);
        var captain = (IUIHelper)Utils.GetTemplateById(templateId)!;
        // The icon is delivered through the SetIcon callback, separately from the texts.
        ResourcesManager.ItemsIconsFactory.GetIconAsync(captain, SetIcon);
        captainName.SetTextId(captain.GetLocalizationNameKey());
        description.SetTextId(captain.GetLocalizationDescriptionKey());
    }
}
