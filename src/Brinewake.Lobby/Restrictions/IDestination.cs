namespace Brinewake.Lobby.Restrictions;

/// <summary>What a button opens. The button stays disabled if this does not exist in the current edition of the game.</summary>
public interface IDestination { bool Exists { get; } }
