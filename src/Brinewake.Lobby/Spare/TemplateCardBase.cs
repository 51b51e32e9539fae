/*
 * Init stores the id and the action that OnClick later calls with it; derived cards extend Init to
 * show their template and override OnAnimationEnd to react after PlayAnimation.
 */
namespace Brinewake.Lobby.Spare;

/// <summary>A reward card for a template instead of an entry of a reward.</summary>
public class TemplateCardBase : RewardCard
{
    Action<string>? onClickAction;

    public required AnimationService animationService;

    protected string templateId { get; private set; } = "";

    public bool IsAnimationPlaying => !animationService.IsDone;
    public bool Interactable
    {
        // Without a canvasGroup the card counts as interactable and setting the value has no
        // effect.
        get => canvasGroup?.Interactable ?? true;
        set { if (canvasGroup != null) canvasGroup.Interactable = value; }
    }

    public virtual void Init(string templateId, Action<string>? onClick) => (this.templateId, onClickAction) = (templateId, onClick);
    public void OnClick() => onClickAction?.Invoke(templateId);
    public void PlayAnimation() => animationService.Play(OnAnimationEnd);
    protected virtual void OnAnimationEnd() { }
}
