namespace Brinewake.Core.Tutorial;

/// <summary>What a step of the tutorial says about the player's progress.</summary>
public abstract class AbstractTutorialStep
{
    public string inEditorName = "";
    public bool needSaveProgress, immediateSaveProgress, immediateMarkHintAsCompleted;
    /// <summary>Left out, they name the step itself.</summary>
    public int saveSequenceIndex = -1, saveStepIndex = -1;
    public bool HasCustomSequenceNumber = true;
}
