/*
 * Fills a reward card from the template that the reward's id names: its localized name, its icon
 * and a hint that suits its kind.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>Something new to the player, with its own name and picture.</summary>
public class TemplateSimpleRewardCard : RegularSimpleRewardCard
{
    protected AbstractTemplate template { get; private set; } = null!;
    protected IUIHelper Shown => (IUIHelper)template;

    public override void Setup(RewardItemData data, bool showDepositCount)
    {
        // Looked up before base.Setup, because the overrides below read the template and would
        // otherwise see null or the previous one.
        template = Utils.GetTemplateById(data.GetItemID);
        base.Setup(data, showDepositCount);
    }

    protected override void UpdateTexts()
    {
        UpdateTitle(Localization.Instance.Get(Shown.GetLocalizationNameKey()));
        SetValue("");
    }

    protected override void LoadIcon() => ResourcesManager.ItemsIconsFactory.GetIconAsync(Shown, SetIcon);

    protected override void SetupHint()
    {
        if (popupHintReceiver == null) return;
        var type = template switch
        {
            CaptainTemplate => PopupHintWindow.HintType.Captain,
            ShipTemplate => PopupHintWindow.HintType.Ship,
            _ => PopupHintWindow.HintType.Equipment,
        };
        // Captains and ships keep their hint in any case. Equipment shows it only if the card has
        // no click action of its own.
        popupHintReceiver.Object.Active = type != PopupHintWindow.HintType.Equipment || !IsClickable;
        popupHintReceiver.SetHintId(template.id, type);
    }
}
