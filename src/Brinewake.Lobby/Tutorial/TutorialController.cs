namespace Brinewake.Lobby.Tutorial;

/// <summary>Leads a new player. Without one in the scene nothing is locked.</summary>
public sealed class TutorialController : AbstractTutorial
{
    public static new TutorialController Instance => (TutorialController)AbstractTutorial.Instance;

    readonly List<SceneObject> involvedObjects = [];

    public override bool IsTutorialInProgress => false;
    public override bool IsHintShown => false;
    public override Hint currentHint => Hint.None;
    public override object? currentSequence => null;
    public TutorialStep? CurrentStep => null;
    /// <summary>No hint waits for its turn.</summary>
    public bool NotGoingToShowHints => currentSequence == null;

    public override bool IsFunctionBlocked(Functions function) => false;
    public override bool IsFunctionForced(Functions function) => false;

    /// <summary>What a step may point at, by the object's name.</summary>
    public void AddInvolvedObjects(IEnumerable<SceneObject> objects) => involvedObjects.AddRange(objects);

    public void RemoveInvolvedObjects(IEnumerable<SceneObject> objects)
    {
        foreach (var gone in objects) involvedObjects.Remove(gone);
    }

    public SceneObject? GetInvolvedObject(string id) => involvedObjects.Find(one => one.Exists() && one.Name == id);
}
