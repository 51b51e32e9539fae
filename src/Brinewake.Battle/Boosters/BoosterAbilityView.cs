/*
 * Shows a booster's icon, which is set once its asynchronous load calls back, and opens the
 * description on a click.
 */
namespace Brinewake.Battle.Boosters;

public sealed class BoosterAbilityView : BaseAbilityView
{
    public override void Init(string color, string iconId, string descriptionValue)
    {
        base.Init(color, iconId, descriptionValue);
        ResourcesManager.ItemsIconsFactory.GetBoosterIconAsync(iconId, sprite => icon.Sprite = sprite);
    }

    public override void OnClick() => popupHintWindow?.Show(descriptionValue, "", Target);
}
