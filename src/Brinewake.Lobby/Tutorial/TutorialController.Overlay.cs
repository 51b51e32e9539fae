namespace Brinewake.Lobby.Tutorial;

/// <summary>What the player sees of the tutorial, and what he can click meanwhile.</summary>
public sealed partial class TutorialController
{
    SceneObject? screenBlock;

    public required Group overlayCG;
    /// <summary>All of the scene's interface.</summary>
    public Group? mainCanvas;
    public Group? blurCanvas;
    public required Template<SceneObject> screenBlockTemplate;
    public required TutorialMessage tutorialMessage;
    public required TutorialHint tutorialHint;
    public required TutorialHighlightPanel highlightsPanel;
    public required GestureAnimator gestureAnimator;
    public TutorialTask? taskPanel;

    /// <summary>Closed, only what the step has opened takes clicks.</summary>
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
        tutorialMessage.MakeRoomFor(highlightsPanel.Lit);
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

    /// <summary>Covers what lies in the world, such as a deck, which no part of the interface holds.</summary>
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

    public void UpdateHighlights()
    {
        tutorialHint.UpdatePosition();
        highlightsPanel.UpdateAllHighlights();
        tutorialMessage.MakeRoomFor(highlightsPanel.Lit);
    }

    public void StartDragAndDropAnimation(Rect from, Rect to) => gestureAnimator.PlayDragAndDrop(from, to);
    public void StartTapAnimation(Rect target) => gestureAnimator.PlayTap(target);
    public void StopGestureAnimation() => gestureAnimator.StopCurrentAnimation();

    /// <summary>For a figure that ends a step when it has come or gone.</summary>
    public void PlayAnimation(TutorialAnimationController.Variant variant) => GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);

    public void CloseAnimation(bool fromStepTrigger)
    {
        if (fromStepTrigger) GlobalEventManager.SendEvent(GlobalEvents.OnTutorialStepTrigger);
    }
}
