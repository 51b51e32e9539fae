namespace Brinewake.Core.Tutorial;

/// <summary>How a tutorial step saves the player's progress.</summary>
public abstract class AbstractTutorialStep
{
    public string inEditorName = "";
    public bool needSaveProgress, immediateSaveProgress, immediateMarkHintAsCompleted;
    /// <summary>-1 for the step's own indexes.</summary>
    public int saveSequenceIndex = -1, saveStepIndex = -1;
    public bool HasCustomSequenceNumber = true;
}
