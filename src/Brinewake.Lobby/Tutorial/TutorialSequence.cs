namespace Brinewake.Lobby.Tutorial;

/// <summary>Steps that run in order. After the last one, the sequence with the next id starts if its own trigger allows it.</summary>
public sealed class TutorialSequence : Component
{
    public int id;
    public BaseTutorialTrigger? runTrigger;
    /// <summary>The name in analytics.</summary>
    public string customId = "";
    public List<TutorialStep> steps = [];

    public bool CanBeRun => runTrigger?.Evaluate() == true;
    public string Id => string.IsNullOrWhiteSpace(customId) ? $"{id}" : customId;

    // Copied because other worlds use the same steps from the file.
    protected override void OnCreated() => steps = steps.ConvertAll(step => step.Copy());

    protected override void OnEnabled()
    {
        for (var index = 0; index < steps.Count; index++) steps[index].Init(id, index);
    }
}
