/*
 * Registers its objects with the controller under their names and removes them by those names,
 * doing nothing without a controller.
 */
namespace Brinewake.Lobby.Tutorial;

/// <summary>A screen, dialog or background with objects that tutorial steps can point at.</summary>
public abstract class TutorialObjectsOwner : Component
{
    public SceneObject[] tutorialInvolvedObjects = [];

    /// <summary>
    /// Evaluated anew at each use, so an object renamed between registering and removing would not
    /// be matched.
    /// </summary>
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
