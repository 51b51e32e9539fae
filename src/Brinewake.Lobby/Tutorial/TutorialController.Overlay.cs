namespace Brinewake.Lobby.Tutorial;

/// <summary>The part for what the tutorial shows, and what the player can click meanwhile.</summary>
public sealed partial class TutorialController
{
    SceneObject? screenBlock;

    public required Group overlayCG;
    /// <summary>Contains the whole interface of the scene.</summary>
    public Group? mainCanvas;
    public Group? blurCanvas;
    public required Template<SceneObject> screenBlockTemplate;
    public required TutorialMessage tutorialMessage;
    public required TutorialHint tutorialHint;
    public required TutorialHighlightPanel highlightsPanel;
    public required GestureAnimator gestureAnimator;
    public TutorialTask? taskPanel;

    /// <summary>If false, only the elements enabled by the step accept clicks.</summary>
    void SetGlobalInputActive(bool active)
    {
        overlayCG.Blocks = active;
        if (mainCanvas != null) mainCanvas.Blocks = active;
        if (blurCanvas != null) blurCanvas.Blocks = active;
    }

    public void ShowMessage(TutorialMessage.Settings settings, bool canBeClosed)
    {
        if (settings.message.Length == 0)
        {
            HideMessage();
            return;
        }
        if (!settings.showWithoutBlur && !tutorialMessage.IsShown)
        {
            blurService?.ShowObject(tutorialMessage.Object, null, false, true, BlurSettings.Dialogs);
            if (settings.addMainCanvasOnBlur && mainCanvas != null) blurService?.ShowAdditionalObject(mainCanvas.Object);
            topDataPanel?.Enable(false);
        }
        tutorialMessage.Show(settings, canBeClosed);
    }

    public void HideMessage()
    {
        if (!tutorialMessage.IsShown) return;
        tutorialMessage.Hide();
        if (!tutorialMessage.OnBlur) return;
        blurService?.HideObject(tutorialMessage.Object, true);
        topDataPanel?.Enable(true);
    }

    public void ShowHint(TutorialHint.Settings settings) => tutorialHint.Show(settings);
    public void UpdateTaskPanel(TutorialTask.Settings settings) => taskPanel?.Setup(settings);

    /// <summary>Blocks interface elements in the 3D world, such as the deck, which mainCanvas does not contain.</summary>
    public void BlockWorldSpaceUI(bool value)
    {
        if (value == (screenBlock != null) || mainCanvas == null) return;
        if (value) (screenBlock = screenBlockTemplate.Copy(mainCanvas.Object)).Index = 0;
        else
        {
            screenBlock!.Destroy();
            screenBlock = null;
        }
    }

    public void PutHighlightOnObject(Rect rect, HighlightMask mask, HighlightType type) => highlightsPanel.HighlightObject(rect, mask, type);
    public void RemoveAllHighlights() => highlightsPanel.RemoveAllHighlights();

    /// <summary>The camera may move, and the window may change its shape. Arrows and holes follow their targets by themselves.</summary>
    protected override void OnLateFrame(float seconds)
    {
        tutorialHint.UpdatePosition();
        if (tutorialMessage.IsShown) tutorialMessage.MakeRoomFor(highlightsPanel.Lit);
    }

    public void StartDragAndDropAnimation(Rect from, Rect to) => gestureAnimator.PlayDragAndDrop(from, to);
    public void StartTapAnimation(Rect target) => gestureAnimator.PlayTap(target);
    public void StopGestureAnimation() => gestureAnimator.StopCurrentAnimation();

    /// <summary>No character is animated here, so the step that waits for him ends at once.</summary>
    public void PlayAnimation(TutorialAnimationController.Variant variant) => GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);

    public void CloseAnimation(bool fromStepTrigger)
    {
        if (fromStepTrigger) GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);
    }
}
