namespace Brinewake.Core.Tutorial;

public sealed class TutorialStep
{
    public string inEditorName = "";
    public bool needSaveProgress, immediateSaveProgress, immediateMarkHintAsCompleted;
    public int saveSequenceIndex = -1, saveStepIndex = -1;
    public bool HasCustomSequenceNumber = true;
    /// <summary>No cell of a deck takes an item.</summary>
    public bool blockEditEquipment;
}
