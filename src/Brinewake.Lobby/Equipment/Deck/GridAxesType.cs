namespace Brinewake.Lobby.Equipment.Deck;

/// <summary>Where on the screen the side lies that faces the enemy.</summary>
public enum GridAxesType { None, LookToUp, LookToDown, LookToLeft, LookToRight }
