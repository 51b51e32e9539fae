/*
 * Shows an item's icon, name and optional description, and for equipment also the grid of its
 * shape.
 */
namespace Brinewake.Lobby.Spare;

public sealed class ItemTemplateRewardCard : TemplateCardBase
{
    public required LocalizationKey itemName;
    public LocalizationKey? itemDescription;
    public required ItemUIGrid grid;

    public override void Init(string templateId, Action<string>? onClick)
    {
        base.Init(templateId, onClick);
        var template = Utils.GetTemplateById(templateId);
        var shown = (IUIHelper)template;
        // The icon comes through the SetIcon callback, while the texts are set here directly.
        ResourcesManager.ItemsIconsFactory.GetIconAsync(shown, SetIcon);
        itemName.SetTextId(shown.GetLocalizationNameKey());
        itemDescription?.SetTextId(shown.GetLocalizationDescriptionKey());
        // Templates that are not equipment have no shape to draw, so their grid is hidden.
        grid.Object.Active = template is AbstractEquipmentTemplate;
        if (template is AbstractEquipmentTemplate item) grid.Init(item.shape);
    }
}
