namespace Brinewake.Lobby;

/// <summary>A window above the lobby's screen. Its template is "Dialog_" and the name of its <see cref="Dialog"/>.</summary>
public abstract partial class AbstractDialog : Component;
