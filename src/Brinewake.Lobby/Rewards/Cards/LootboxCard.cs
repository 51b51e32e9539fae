namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>A chest. A click shows its possible contents until the next press elsewhere.</summary>
public sealed class LootboxCard : RewardCardBase, IPress
{
    const float HintSeconds = 0.15f, SmallScale = 0.6f;

    bool iconLoaded, onButtonClicked;
    Routine? waitNextClick;

    public required Image icon;
    public required LocalizationKey titleKey, hintKey;
    public required Text value;
    public required SceneObject rewardHint, rewardContainer;
    public required Group rewardHintCG;
    public required Template<RewardCard> rewardCard;

    public override bool IsInited => iconLoaded;

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        base.Setup(data, showDepositCount);
        titleKey.SetTextId("item_name_" + LootBoxTemplateList.Get(data.GetItemID).name);
        value.Value = "×" + data.GetItemCount();
        Setup(data.GetItemID);
    }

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
        rewardContainer.DestroyChildren();
        foreach (var line in RewardSummary.GetForShop(template.reward))
        {
            var card = rewardCard.Copy(rewardContainer);
            card.Setup(line, true);
            card.ActivateFragments(false);
        }
        rewardHint.Active = false;
    }

    public void OnClick()
    {
        if (rewardHint.Active) return;
        rewardHint.Active = true;
        Fade(0, 1);
        waitNextClick?.Stop();
        waitNextClick = Run(HideWithNextPress());
    }

    IEnumerator<Wait> HideWithNextPress()
    {
        // Waits until the press that opened the hint is over.
        yield return Wait.Until(() => !World.Ui.PressedThisFrame);
        onButtonClicked = false;
        while (!World.Ui.PressedThisFrame || onButtonClicked)
        {
            onButtonClicked = false;
            yield return Wait.Frame;
        }
        Fade(1, 0).Then(() => rewardHint.Active = false);
    }

    Tween Fade(float from, float to) => Tween(from, to, HintSeconds, way =>
    {
        rewardHintCG.Alpha = way;
        var scale = float.Lerp(SmallScale, 1, way);
        rewardHint.Scale = new(scale, scale, 1);
    });

    public void OnPress(Pointer pointer) => onButtonClicked = true;
    public void OnRelease(Pointer pointer) => onButtonClicked = false;
}
