namespace Brinewake.Lobby.Tutorial;

/// <summary>Gives an id to an object deep inside a screen, such as a cell of the deck.</summary>
public sealed class TutorialInvolvedObject : Component
{
    public string id = "";

    public string Id { get => id; set => id = value; }
    public TutorialInvolvedObjects Get() => new(id, Object);
}
