namespace Brinewake.Lobby.Tutorial;

/// <summary>Something a step may point at, and the name by which it does.</summary>
public readonly record struct TutorialInvolvedObjects(string id, SceneObject gameObject);
