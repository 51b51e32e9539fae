/*
 * Holds what the cards of the reward dialog share: texts, icon, hint, click and entry animation. A
 * subclass's Setup has to store the data before it calls the methods here that fill the card,
 * since they read it. The icon arrives later through SetIcon, which marks the card as initialized
 * and notifies the waiting handlers.
 */
namespace Brinewake.Lobby.Rewards.Cards;

/// <summary>A card in the reward dialog, with its own entry animation.</summary>
public abstract class AbstractSimpleRewardCard : RewardCardBase
{
    Action<string>? onClickAction;
    bool iconLoaded;

    public required Image icon;
    public required AnimationService animationService;
    public required Group canvasGroup;
    public Text? title, value;
    public bool hidePlusOnValue, useTitleAsName, isResourcesBunch;
    public Colour flatIconColour;
    /// <summary>Its background depends on the kind of reward.</summary>
    public Rect? typeBackground;
    public AbstractPopupHintReciever? popupHintReceiver;

    protected bool IsClickable => onClickAction != null;
    public override bool IsInited => iconLoaded;
    public bool IsAnimationPlaying => !animationService.IsDone;
    /// <summary>Always false if the card has nothing more to tell.</summary>
    public bool Interactable
    {
        get => canvasGroup.Interactable;
        // Reads the hint's active state at this moment, so set it after SetupHint and after the
        // click callback.
        set => canvasGroup.Interactable = value && (IsClickable || popupHintReceiver is { Object.Active: true });
    }
    /// <summary>
    /// Before Setup there is no data, and these give 0 and Null instead of failing.
    /// </summary>
    public int RewardAmount => data?.GetMinItemsCount ?? 0;
    public RewardItemType RewardType => data?.GetItemType ?? RewardItemType.Null;

    /// <summary>
    /// Set this before Setup if the callback is to replace the hint, because SetupHint checks it
    /// only then.
    /// </summary>
    public void SetClickCallback(Action<string>? callback) => onClickAction = callback;

    public void OnClick()
    {
        // The callback wins over the hint, and needs the data from Setup for the item's id.
        if (IsClickable) onClickAction!(data!.GetItemID);
        else popupHintReceiver?.ShowHint();
    }

    public void PlayAnimation() => animationService.Play(OnAnimationEnd);
    /// <summary>
    /// Only makes the card transparent; its object stays active.
    /// </summary>
    public void Hide() => canvasGroup.Alpha = 0;

    protected virtual void UpdateTexts()
    {
        UpdateTitle(useTitleAsName ? data!.GetItemName() : data!.GetItemTitle());
        SetValue(data.GetItemsCountToString(needRealName: !useTitleAsName, needAddPlus: !hidePlusOnValue));
    }

    protected virtual void LoadIcon() => data!.GetItemSpriteAsync(SetIcon, true, isResourcesBunch);

    protected virtual void SetupHint()
    {
        if (IsClickable && popupHintReceiver != null) popupHintReceiver.Object.Active = false;
        else RewardHints.Show(popupHintReceiver, RewardType, data!.GetItemID);
    }

    protected virtual void OnAnimationEnd() { }

    /// <summary>Called when all cards of a step exist, since cards for the same thing share its count.</summary>
    public virtual void RecheckValue(IReadOnlyCollection<RewardItemData>? shownRewards) { }

    public void UpdateTitle(string text)
    {
        if (title != null) title.Value = TitleCase(text);
    }

    public void SetValue(string text)
    {
        if (value != null) value.Value = text;
    }

    public void SetIcon(Sprite sprite)
    {
        // The card may have been destroyed while its icon was loading.
        if (!this.Exists()) return;
        icon.Show(sprite, flatIconColour);
        // The flag must be set before CheckDone, which notifies nobody while IsInited is false.
        icon.Object.Active = iconLoaded = true;
        CheckDone();
    }
}
