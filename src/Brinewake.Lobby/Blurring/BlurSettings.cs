namespace Brinewake.Lobby.Blurring;

/// <summary>The purpose of a blurred background.</summary>
public enum BlurSettings { Default, Dialogs, Battle }
