namespace Brinewake.Lobby.Tutorial;

/// <summary>A card that the tutorial finds by the id of its template.</summary>
public interface ITutorialCard { string TemplateId { get; } }
