/*
 * Copies one parameter's texts and icon into the row and hides the row if the parameter is not to
 * be shown.
 */
namespace Brinewake.Lobby.Items;

/// <summary>One row in the list of an item's parameters.</summary>
public sealed class ItemParameter : Component
{
    public required Image icon;
    public required LocalizationKey title;
    public required Text basicValue, bonusValue;

    public void Show(ParamUpgradeInfo info, int index)
    {
        Object.Active = info.needToShow;
        icon.Sprite = ItemParametersData.GetIcon(info.parameter);
        title.SetTextId(info.nameLocalizationKey);
        basicValue.Value = info.value;
        // A bonus of "0" or "0%" becomes blank, "-5" stays as it is and "5%" becomes "+5%".
        bonusValue.Value = info.bonusValue is "0" or "0%" ? "" : info.bonusValue.Contains('-') ? info.bonusValue : "+" + info.bonusValue;
        Rect.Paint = index % 2 == 0 ? "panel.well" : null;
    }
}
