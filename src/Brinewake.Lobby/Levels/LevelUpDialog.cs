/*
 * Plays the level-up animation, opens the reward and closes itself one second after the player is
 * back from it. Activate starts this sequence, Presenting, and Deactivate restores the top panel
 * that ConfigureTopPanel switched off.
 */
namespace Brinewake.Lobby.Levels;

/// <summary>Announces a new level with its reward, without the road of levels.</summary>
public sealed class LevelUpDialog : AbstractDialog
{
    bool isShown, hasBegun;

    public required Text newLevelText;
    public required AnimationService animationService;

    public override void Init(object? obj, Action onInitComplete)
    {
        isShown = hasBegun = false;
        newLevelText.Value = $"{UserProfile.Instance.level}";
        base.Init(obj, onInitComplete);
    }

    public override void ConfigureTopPanel() => TopDataPanel.Enable(false);

    public override void Activate()
    {
        base.Activate();
        // The dialog can be activated again when the reward closes; without this check the
        // sequence would start twice.
        if (hasBegun) return;
        hasBegun = true;
        Run(Presenting());
    }

    IEnumerator<Wait> Presenting()
    {
        animationService.Play();
        yield return Wait.Until(() => animationService.IsDone);
        GlobalEventManager.SendEvent(GlobalEvents.DialogOpened, Dialog.Levelup);
        LevelUpReward.Open(DialogController, () => isShown = true);
        // The callback alone is not enough: this dialog must also be the current one before it
        // closes itself.
        yield return Wait.Until(() => isShown && DialogController.CurrentDialog == this);
        yield return Wait.RealSeconds(1);
        TryToDeactivate();
    }

    public override void Deactivate()
    {
        TopDataPanel.Enable(true);
        base.Deactivate();
        onCloseAction?.Invoke();
    }
}
