namespace Brinewake.Lobby.Blurring;

/// <summary>What a blurred background is for.</summary>
public enum BlurSettings { Default, Dialogs, Battle }
