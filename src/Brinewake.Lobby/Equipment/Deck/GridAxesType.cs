namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>The direction on the screen in which the enemy lies.</summary>
public enum GridAxesType { None, LookToUp, LookToDown, LookToLeft, LookToRight }
