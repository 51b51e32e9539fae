/*
 * Shows the level given to Init and plays an animation, handing it the opened action through which
 * the reward dialog goes on to its first step.
 */
namespace Brinewake.Lobby.Rewards.Ceremony;

/// <summary>Announces the new level before its rewards are shown.</summary>
public sealed class LevelupAnimationObject : AbstractAdditionalDialogObject
{
    public required Text _levelLabel;
    public required AnimationService animationService;

    public override void Init(object? obj, AbstractDialog parentDialog, Action<AbstractAdditionalDialogObject>? onInitComplete)
    {
        // The level must arrive as a string; a boxed number would fail the cast.
        _levelLabel.Value = (string)obj!;
        base.Init(obj, parentDialog, onInitComplete);
    }

    public override void Show()
    {
        base.Show();
        animationService.Play(onOpenedAction);
    }

    public void Hurry() => animationService.AnimationEnd();
}
