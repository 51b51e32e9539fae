namespace Brinewake.Lobby.Tutorial;

/// <summary>Steps that follow one another. The sequence whose number comes next follows when its own trigger allows it.</summary>
public sealed class TutorialSequence : Component
{
    public int id;
    public BaseTutorialTrigger? runTrigger;
    /// <summary>The name in reports.</summary>
    public string customId = "";
    public List<TutorialStep> steps = [];

    public bool CanBeRun => runTrigger?.Evaluate() == true;
    public string Id => string.IsNullOrWhiteSpace(customId) ? $"{id}" : customId;

    // All games of a process read the same steps from the file.
    protected override void OnCreated() => steps = steps.ConvertAll(step => step.Copy());

    protected override void OnEnabled()
    {
        for (var index = 0; index < steps.Count; index++) steps[index].Init(id, index);
    }
}
