namespace Brinewake.Lobby.Tutorial;

/// <summary>A card that the tutorial finds by what it stands for.</summary>
public interface ITutorialCard { string TemplateId { get; } }
