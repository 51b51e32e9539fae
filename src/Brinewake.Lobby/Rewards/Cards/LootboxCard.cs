/*
 * Shows a chest with its name and count, and a bubble listing its possible contents as reward
 * cards. The Setup with data fills the title and count, then calls the one with a template id,
 * which requests the icon and builds the list.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>A chest. A click shows its possible contents until the next click.</summary>
public sealed class LootboxCard : RewardCardBase
{
    bool iconLoaded;

    public required Image icon;
    public required LocalizationKey titleKey, hintKey;
    public required Text value;
    public required SceneObject rewardHint, rewardContainer;
    public required Template<RewardCard> rewardCard;

    public override bool IsInited => iconLoaded;

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        base.Setup(data, showDepositCount);
        titleKey.SetTextId("item_name_" + LootBoxTemplateList.Get(data.GetItemID).name);
        value.Value = "×" + data.GetItemCount();
        Setup(data.GetItemID);
    }

    /// <summary>
    /// Called alone, this leaves the title, count and data untouched.
    /// </summary>
    public void Setup(string templateId)
    {
        var template = LootBoxTemplateList.Get(templateId);
        ResourcesManager.ItemsIconsFactory.GetLootBoxIconAsync(template.icon, sprite =>
        {
            if (!this.Exists()) return;
            icon.Sprite = sprite;
            iconLoaded = true;
            CheckDone();
        });
        hintKey.SetTextId("item_name_" + template.name);
        // Removes the cards of an earlier setup, which would otherwise stay in the list.
        rewardContainer.DestroyChildren();
        foreach (var line in RewardSummary.GetForShop(template.reward))
        {
            var card = rewardCard.Copy(rewardContainer);
            card.Setup(line, true);
            // Must follow Setup, which can start a counter; this hides it for good.
            card.ActivateFragments(false);
        }
        rewardHint.Active = false;
    }

    public void OnClick() => rewardHint.Get<Bubble>()!.Toggle(Object);
}
