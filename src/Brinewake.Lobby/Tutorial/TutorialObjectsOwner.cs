namespace Brinewake.Lobby.Tutorial;

/// <summary>Something that comes and goes and has parts the tutorial may point at: a screen, a dialog, a background.</summary>
public abstract class TutorialObjectsOwner : Component
{
    public SceneObject[] tutorialInvolvedObjects = [];

    IEnumerable<TutorialInvolvedObjects> Named => tutorialInvolvedObjects.Select(thing => new TutorialInvolvedObjects(thing.Name, thing));

    public void CreateTutorialObjectsList(IEnumerable<SceneObject> objects) => tutorialInvolvedObjects = [.. objects];

    public void CopyTutorialObjectsToContainer()
    {
        if (TutorialController.DoesInstanceExist()) TutorialController.Instance.AddInvolvedObjects(Named);
    }

    public void RemoveTutorialObjectsFromContainer()
    {
        if (TutorialController.DoesInstanceExist()) TutorialController.Instance.RemoveInvolvedObjects(Named);
    }
}
