namespace Brinewake.Lobby.Tutorial;

/// <summary>An object that tutorial steps can point at, with its id.</summary>
public readonly record struct TutorialInvolvedObjects(string id, SceneObject gameObject);
