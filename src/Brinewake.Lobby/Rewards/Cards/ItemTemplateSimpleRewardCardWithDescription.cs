/*
 * Adds a grid with the item's shape, and hides it for anything but equipment. The template is read
 * after the base Setup has run.
 */
namespace Brinewake.Lobby.Rewards.Cards;

public sealed class ItemTemplateSimpleRewardCardWithDescription : TemplateSimpleRewardCardWithDescription
{
    public required ItemUIGrid grid;

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        base.Setup(data, showDepositCount);
        grid.Object.Active = template is AbstractEquipmentTemplate;
        if (template is AbstractEquipmentTemplate item) grid.Init(item.shape);
    }
}
